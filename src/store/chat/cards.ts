import { parsed } from './frames'
import type { MsgItem, UserId } from './records'

/** A post in one language, as the post's own page and the pickers hand it to a chat. */
export interface ProductInfo {
  /** Of the language version */
  id: number
  imageUrl?: string
  title: string
  /** Its clip */
  fileId?: string | number
  content?: string
  price?: string | number
}

/** What a buying point wants to buy. */
export interface PurchaseInfo {
  id: number
  imageUrl?: string
  title: string
  content: string
  price?: string | number
}

/** An order of a pasture with a buying point. */
export interface OrderInfo {
  id: number
  imageUrl?: string
  /** Which animals, and how many */
  type: string
  totalDeposit?: string | number
  totalPrice?: string | number
  /** The order's state in words */
  message?: string
  createTime?: number | string
  songgeName: string
  pastureName?: string
}

/** An animal on sale: as the search found it, and with the same facts as the registry names them. */
export interface LivestockInfo {
  coverUrl?: string
  /** The sex in words */
  gender?: string
  sex?: string
  livestockEntity: {
    id: number
    code: string
    weight?: number
    livestockTypeId?: number
    livestockTypeName?: string
    livestockVarietyName?: string
    livestockVarietyNameMn?: string
    birthday?: number
    dataRate?: number
    [field: string]: unknown
  }
  /** A kg */
  unitPrice?: number
  unitDeposit?: number
  columnTime?: number | string
  /** The search's own fields: `child_livestock_id` and so on */
  [field: string]: unknown
}

/** The value of a post's field with its place on cards, see `getListValue`. */
interface CardProp {
  isTitle?: number
  titleSort?: number
  value?: string | number
  [field: string]: unknown
}

export interface ReleaseCardPart {
  id: number
  props: CardProp[]
  /** The cover's address */
  coverImg?: string
}

/** A post in both languages, as far as they are written. */
export interface ReleaseCard {
  releaseInfoCn?: ReleaseCardPart
  releaseInfoMn?: ReleaseCardPart
  /** Its publisher */
  userId?: UserId
}

/** The cards that people send, by the type of their message. A post goes out by its id alone. */
export interface Cards {
  RELEASE: ProductInfo
  PURCHASE: PurchaseInfo
  ORDER: OrderInfo
  LIVESTOCK: LivestockInfo
  /** A request to evaluate a post */
  SCORE: ReleaseCard | ProductInfo
}
export type CardType = keyof Cards

/** What tells the chat page of a card that was picked for it. */
export const cardEvents: Record<CardType, string> = {
  RELEASE: 'postProductInfo',
  PURCHASE: 'postPurchaseInfo',
  ORDER: 'postOrderInfo',
  LIVESTOCK: 'postLivestockInfo',
  SCORE: 'postScoreInfo',
}

/**
 * For the pages on which a card is picked: hands it to the chat that opened them, which sends it at once. The page then goes
 * back by itself.
 */
export const giveCard = <T extends CardType>(type: T, card: Cards[T]) => uni.$emit(cardEvents[type], JSON.stringify(card))

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null
const isFilled = (prop: unknown) => isRecord(prop) && !isRecord(prop.value)
export const isPart = (value: unknown): value is ReleaseCardPart =>
  isRecord(value) && Number(value.id) > 0 && Array.isArray(value.props) && value.props.every(isFilled)

/** What a card of the type cannot do without. */
const whole: Record<string, ((card: Record<string, unknown>) => boolean) | undefined> = {
  post: ({ releaseInfoCn, releaseInfoMn }) => isPart(releaseInfoCn) || isPart(releaseInfoMn),
  flat: ({ id, title }) => Number(id) > 0 && typeof title === 'string',
  order: ({ id, songgeName }) => Number(id) > 0 && typeof songgeName === 'string',
  animal: ({ livestockEntity, child_livestock_id }) =>
    isRecord(livestockEntity) ? Number(livestockEntity.id) > 0 : Number(child_livestock_id) > 0,
}

const kinds: Record<string, Card['kind'][] | undefined> = {
  RELEASE: ['post'],
  RELEASE_BACK: ['post'],
  SCORE: ['post', 'flat'],
  PRODUCT: ['flat'],
  PURCHASE: ['flat'],
  ORDER: ['order'],
  LIVESTOCK: ['animal'],
}

export type Card =
  | { kind: 'post'; card: ReleaseCard }
  | { kind: 'flat'; card: ProductInfo }
  | { kind: 'order'; card: OrderInfo }
  | { kind: 'animal'; card: LivestockInfo }

/** The card in a message; nothing when it holds none, or one that is not whole. */
export function cardOf({ type, message }: MsgItem): Card | undefined {
  const possible = kinds[type]
  if (!possible) return undefined
  try {
    const card = parsed(message)
    const kind = isRecord(card) ? possible.find((one) => whole[one]!(card)) : undefined
    return kind && ({ kind, card } as unknown as Card)
  } catch {
    return undefined
  }
}
