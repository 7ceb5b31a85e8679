import { nextTick, reactive, watch } from 'vue'
import { existing } from '@/common/client/request'
import { otherThanSeen } from '@/common/forms/asSeen'
import { useActing } from '@/common/forms/useActing'
import { useForm } from '@/common/forms/useForm'
import { useLang, type Lang } from '@/common/language'
import { inMemory, useQuery } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import type { Told } from '@/model/notices/notices'
import { bothFrom, isWritten, noPart, type Part } from '@/model/notices/parts'
import type { Draft, Kind } from './kinds'
import { removing, texts } from './texts'

const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other)

/** Who changes one of them has seen the other. */
const together = [
  ['startTime', 'endTime'],
  ['contactPerson', 'contactMobile'],
]

/** What is there now, under what its user has written that is other than in any of the drafts `before` */
function followed<T extends object>(before: T[], own: T, now: T): T {
  const isChanged = (name: string) => before.some((one) => !isSame(own[name as keyof T], one[name as keyof T]))
  const changed = Object.keys(now).filter((name) => (together.find((pair) => pair.includes(name)) ?? [name]).some(isChanged))
  return { ...now, ...Object.fromEntries(changed.map((name) => [name, own[name as keyof T]])) }
}

/** Writes something for the village and sends it; with an id in the address it changes what was sent, sends it again or deletes it. */
export function useComposer<T extends Told, D extends Draft>(kind: Kind<T, D>) {
  const { lang: reader } = useLang()
  const { ask, openIn, say } = usePage()
  const { act } = useActing()
  const id = useQuery<'/pages/villageAdmin/cn/home/publicAdd'>().number('id')
  const draft = reactive(kind.empty()) as D
  const wording = kind.texts[id ? 'change' : 'add']
  const read = () => kind.read(id!)
  const { record, state, load } = useRecord(read, { of: () => id, shared: true })
  if (!id) state.value = 'ready'

  /** Opens the page of one language, whichever the reader's is. What was sent is shown there first. */
  function write(lang: Lang) {
    const part = draft[lang]
    const take = (written: Part) => Object.assign(draft, { [lang]: written })
    const query = { kind: kind.name, id, data: inMemory(part), selectType: draft.isDisclosure ? 0 : 1 }
    if (!record.value || !part.title) return openIn(lang, '/pages/villageAdmin/cn/home/publicEditCN', query, take)
    const [files, facts] = [kind.pictures(record.value, draft), kind.facts(record.value, part, lang)]
    openIn(lang, kind.preview, { ...query, files: inMemory(files), facts: inMemory(facts) }, take)
  }

  /** Those who object need somebody to turn to, in each language that is written. */
  function lacksContact() {
    const lang = bothFrom(reader).find(
      (one) => isWritten(draft[one]) && !(draft[one].contactPerson.trim() && draft[one].contactMobile.trim()),
    )
    if (!draft.isDisclosure || !lang) return false
    say(draft[lang].contactPerson.trim() ? texts.noMobile : texts.noContact)
    write(lang)
    return true
  }

  const draftOf = (found: T): D => ({
    ...kind.empty(),
    cn: found.cn ?? noPart,
    mn: found.mn ?? noPart,
    files: found.files,
    ...kind.fill(found),
  })

  /** What he has agreed to send; nothing when he thought better of it */
  async function agreed() {
    const asked = { ...draft }
    return (await ask(kind.question(wording.ask, asked))) ? asked : undefined
  }

  /** Another phone may have corrected it: he is shown, and asked about, what he has changed over it as it stands now. */
  async function sendAgain() {
    const { result: now, ...answer } = await existing(read())
    if (!now) return answer
    record.value = now
    await nextTick()
    const sent = await agreed()
    const other = sent && (await otherThanSeen('notices', now, read, (one) => kind.written(draftOf(one))))
    return sent && (other ?? kind.sendAgain(now, kind.written(sent)))
  }

  const sender = kind.sender()
  async function sendNew() {
    const sent = await agreed()
    return sent && sender(sent)
  }

  const { begin, submit } = useForm({
    written: () => kind.written(draft),
    send: async () => (lacksContact() ? undefined : id ? sendAgain() : sendNew()),
    done: wording.sent,
    leave: 1,
    lost: () => void known.push({ ...draft }),
    repeatable: true,
  })
  /** As it was read last, and what was sent since without a clear answer */
  let known = [kind.empty()]
  watch(record, (found) => {
    if (!found) return
    const now = draftOf(found)
    const partOf = (lang: Lang) => known.map((one) => one[lang])
    const [cn, mn] = [followed(partOf('cn'), draft.cn, now.cn), followed(partOf('mn'), draft.mn, now.mn)]
    const own = { ...followed(known, draft, now), cn, mn }
    Object.assign(draft, now)
    begin()
    Object.assign(draft, own)
    known = [now]
  })

  const remove = () =>
    act({
      ask: { text: removing.ask, danger: true },
      send: () => kind.remove(id!),
      done: removing.removed,
      leave: kind.leave[reader],
    })

  return { draft, record, state, load, wording, write, submit, remove }
}
