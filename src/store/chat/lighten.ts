import { cardOf, type ReleaseCardPart } from './cards'
import type { Inboxes } from './records'

/** What a card shows of a post; the rest comes with the post's own page. */
const shown = (part?: ReleaseCardPart) => part && { ...part, props: part.props.filter(({ isTitle }) => Number(isTitle) === 1) }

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
