/*
 * Turns a purchase into the title, price mark, picture and facts of a card, in the user's
 * language. The species list is loaded once for the composable and read anew at each call, so a
 * card rendered before it arrives gets its names afterwards. The parts are also handed out singly.
 */
import { fileOf } from '@/common/client/files'
import { sameId } from '@/common/client/sameId'
import { useLang } from '@/common/language'
import { nameOf } from '@/common/records/names'
import { useRows } from '@/common/records/useRecord'
import { $util } from '@/common/util'
import { readAllSpecies } from '@/model/livestock/species'
import { buyingPointOf } from '@/model/sale/buyingPoints'
import type { Purchase } from '@/model/sale/purchases'
import { texts } from './texts'

/** What a buying point looks for, among others: `<FactsCard v-bind="cardOf(purchase)" />`. */
export function usePurchaseCard() {
  const { cn, lang, t } = useLang()
  const { rows: species } = useRows(readAllSpecies)

  /** The species and the breed; nothing for any, and before they are known */
  function wantedBy({ livestockTypeId, livestockVarietyId }: Purchase) {
    const type = species.value?.find(({ id }) => sameId(id, livestockTypeId))
    // The breed is sought only within the species found, so an unknown species leaves both names
    // undefined.
    return [type, type?.livestockVarietyEntitys?.find(({ id }) => sameId(id, livestockVarietyId))].map((one) => one && nameOf(one, lang))
  }

  // Until the species are loaded this also reads "no limit"; whoever must tell the two apart uses
  // `wantedBy`. The cast holds because there are two entries in any case.
  const kindOf = (purchase: Purchase) => wantedBy(purchase).map((name) => name ?? t(texts.noLimit)) as [string, string]

  function pictureOf({ coverId }: Purchase) {
    const file = fileOf(coverId)
    // The thumbnail and the network address are tried only in Chinese; otherwise `url` comes
    // first, then the placeholder.
    return (cn && (file?.thumbnailUrl || file?.networkUrl)) || file?.url || '/static/pasture/My/noPic.png'
  }

  function factsOf(purchase: Purchase) {
    const [type, breed] = kindOf(purchase)
    // The first fact has the species itself as its label and the number of heads as its value.
    return [
      { name: `${type}${cn ? '：' : '᠄'}`, value: t(texts.heads, purchase.qty) },
      { name: t(texts.lack), value: purchase.remainingQty, strong: purchase.remainingQty > 0 },
      { name: t(texts.variety), value: breed },
      { name: t(texts.deposit), value: t(texts.aHead, purchase.unitDeposit) },
      { name: t(texts.collected), value: $util.formatDate(purchase.pickUpTime) },
      { name: t(texts.point), value: buyingPointOf(purchase.songgeId)?.name ?? '' },
      { name: t(texts.created), value: $util.formatDate(purchase.createTime) },
      { name: t(texts.views), value: purchase.views },
    ]
  }

  const cardOf = (purchase: Purchase) => ({
    title: purchase.title,
    mark: t(texts.price, purchase.unitPrice),
    picture: pictureOf(purchase),
    facts: factsOf(purchase),
  })

  return { cardOf, kindOf, pictureOf, wantedBy }
}
