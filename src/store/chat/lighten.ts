import { cardOf, isPart } from './cards'
import type { Inboxes } from './records'

/** What a card shows of a post; the rest comes with the post's own page. Nothing for a language in which it is not written. */
const shown = (part: unknown) => (isPart(part) ? { ...part, props: part.props.filter(({ isTitle }) => Number(isTitle) === 1) } : undefined)

/** Takes out of the talks what the server can give again. */
export function lighten(inboxes: Inboxes) {
  const messages = Object.values(inboxes).flatMap(({ messagesList = [] }) => messagesList.flatMap(({ msgList }) => msgList))
  for (const message of messages) {
    const found = cardOf(message)
    if (found?.kind !== 'post') continue
    const { releaseInfoCn, releaseInfoMn } = found.card
    message.message = JSON.stringify({ ...found.card, releaseInfoCn: shown(releaseInfoCn), releaseInfoMn: shown(releaseInfoMn) })
  }
}
