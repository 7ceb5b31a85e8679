/*
 * Lets a developer play the other side of a chat: each trigger finds its users by mobile or id and
 * sends frames into the same world that real phones use. Message frames go straight to
 * `world.chat.relay`, past the checks that the socket makes on a phone's frames. The content of a
 * card is taken from records already in the world, so those records have to exist before a card is
 * made.
 */
import { refuse } from '../answer'
import type { Area, Trigger } from '../area'
import { shownOrder } from '../orders/shown'
import type { User } from '../people/people'
import type { World } from '../world'
import { beep } from './beep'
import type { Frame } from './messages'
import { releaseCard } from './releaseCard'

/**
 * The mobile is tried first, then the id: 2 matches no mobile, so it is looked up as user 2.
 * Finding neither ends the run with a refusal.
 */
const some = (world: World, who: unknown): User =>
  world.people.withMobile(String(who)) ?? world.people.get(Number(who)) ?? refuse('no such user')

/** A whole card of each kind, as the app of another user sends it. */
const cards: Record<string, (world: World, to: User, from: User) => Partial<Frame>> = {
  // Prefers a released post of the reader's own. The spread brings message, releaseId and status
  // into the frame.
  RELEASE(world, to) {
    const post = world.posts.of(to.id).find(({ isRelease }) => isRelease) ?? world.posts.onShelf(0)[0]!.post
    return { ...releaseCard(world, post.parts[0].id)! }
  },
  // Built from the writer's post, and only the message is kept: such a frame has no releaseId or
  // status.
  SCORE(world, _to, from) {
    const post = world.posts.of(from.id)[0] ?? world.posts.onShelf(0)[0]!.post
    return { message: releaseCard(world, post.parts[0].id)!.message }
  },
  PURCHASE({ purchases }) {
    const { id, title, qty, unitDeposit } = purchases[0]!
    return { message: JSON.stringify({ id, title, content: `绵羊-${qty}只-不限`, price: unitDeposit }) }
  },
  LIVESTOCK({ offers, registry }) {
    const animal = [...registry.of(1).animals.values()].find(({ status }) => status === 4)!
    const gender = animal.sexId === 201 ? '公' : '母'
    return { message: JSON.stringify({ ...offers.of(animal), livestockEntity: animal, child_livestock_id: animal.id, gender }) }
  },
  // The types become one text: two entries with counts 3 and 2 give "name 3,name 2".
  ORDER({ orders, buyingPoints, pastures }) {
    const order = orders.list[0]!
    const { id, totalDeposit, totalPrice, createTime, saleLivestockTypeCount: types } = shownOrder(order)
    const songgeName = buyingPoints.find((point) => point.id === order.songgeId)?.name
    const type = types.map(({ typeName, count }) => `${typeName} ${count}`).join(',')
    const pastureName = pastures.get(order.ranchId)?.name
    return { message: JSON.stringify({ id, type, totalDeposit, totalPrice, message: '待出栏', createTime, songgeName, pastureName }) }
  },
  PICTURE: ({ files }) => ({ message: '图片', fileId: files.picture('photos/flock-1.webp') }),
  AUDIO: ({ files }) => ({ message: '语音', duration: 3, fileId: files.upload('audio', 'talk.wav', 'audio/wav', beep(3)).id }),
}

const greetings = [
  '你好！羊还在吗？一共多少只？',
  'ᠰᠠᠢᠨ ᠪᠠᠢᠨ᠎ᠠ ᠤᠤ？ ᠬᠣᠨᠢ ᠪᠠᠢᠨ᠎ᠠ ᠤᠤ？',
  '下周三我们派车来，早上八点从锡林浩特出发，大概十点到您那里。请把羊圈在靠近公路的地方，谢谢！',
]

/**
 * `frame` is spread last, so its type replaces TEXT; without one the message stays plain text.
 */
const write = (world: World, from: User, to: User, frame: Partial<Frame>) =>
  world.chat.relay(from.id, { type: 'TEXT', clientMessageId: `local${world.nextId()}`, toUserId: to.id, ...frame })

const triggers: Trigger[] = [
  {
    name: 'message',
    does: 'has somebody write to a user',
    fields: {
      to: 'id or mobile of the user',
      from: 'id or mobile of who writes; user 2 unless told',
      type: 'TEXT unless told; PICTURE, AUDIO, RELEASE, SCORE, PURCHASE, LIVESTOCK and ORDER bring something to show',
      message: 'what it says',
      ranch: 'the pasture that it is written to',
    },
    // A type with a card ignores `message`. TEXT and unknown types have no card and carry the
    // message as told, under the type as told.
    run({ to, from = 2, type = 'TEXT', message = greetings[0], ranch = 0 }, world) {
      const [writer, reader] = [some(world, from), some(world, to)]
      const shown = cards[String(type)]?.(world, reader, writer) ?? { message: String(message) }
      write(world, writer, reader, { ...shown, type: String(type), toRanchId: Number(ranch) })
    },
  },
  {
    name: 'talk',
    does: 'has somebody send a user one message of each kind',
    fields: { to: 'id or mobile of the user', from: 'id or mobile of who writes; user 2 unless told' },
    // Sends three greetings and then the seven cards, ten messages in all. Cards carry no type
    // themselves, so it is added from their key.
    run({ to, from = 2 }, world) {
      const [writer, reader] = [some(world, from), some(world, to)]
      for (const message of greetings) write(world, writer, reader, { message })
      for (const [type, make] of Object.entries(cards)) write(world, writer, reader, { ...make(world, reader, writer), type })
    },
  },
  {
    name: 'elsewhere',
    does: 'signs a user in on another phone',
    fields: { mobile: 'the user' },
    run: ({ mobile }, world) => world.chat.signedInElsewhere(some(world, mobile).id),
  },
]

export const others: Area = { triggers }
