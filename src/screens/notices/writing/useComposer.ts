import { reactive, watch } from 'vue'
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

/** What is there now, under what its user has changed in it since he read it `before` */
function followed<T extends object>(before: T, own: T, now: T): T {
  const fields = Object.keys(now) as (keyof T)[]
  return Object.assign({ ...now }, ...fields.map((name) => !isSame(own[name], before[name]) && { [name]: own[name] }))
}

/** Writes something for the village and sends it; with an id in the address it changes what was sent, sends it again or deletes it. */
export function useComposer<T extends Told, D extends Draft>(kind: Kind<T, D>) {
  const { lang: reader } = useLang()
  const { ask, openIn, say } = usePage()
  const { act } = useActing()
  const id = useQuery().number('id')
  const draft = reactive(kind.empty()) as D
  const wording = kind.texts[id ? 'change' : 'add']
  const { record, state, load } = useRecord(() => kind.read(id!), { of: () => id, shared: true })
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

  /** Another phone may have corrected it: what was edited here goes over it as it stands now, and that is asked about. */
  async function sendAgain(edited: object) {
    const read = () => kind.read(id!)
    const { result: now, ...answer } = await existing(read())
    if (!now) return answer
    const written = { ...kind.written(draftOf(now)), ...edited }
    if (!(await ask(kind.question(wording.ask, written)))) return
    return (await otherThanSeen('notices', now, read, (one) => kind.written(draftOf(one)))) ?? kind.sendAgain(now, written)
  }

  const sender = kind.sender()
  async function sendNew() {
    const now = { ...draft }
    return (await ask(kind.question(wording.ask, kind.written(now)))) ? sender(now) : undefined
  }
  const { begin, submit } = useForm({
    written: () => kind.written(draft),
    together: [
      ['startTime', 'endTime'],
      ['cnContactPerson', 'cnContactMobile'],
      ['mnContactPerson', 'mnContactMobile'],
    ],
    async send(edited) {
      if (lacksContact()) return
      return id ? sendAgain(edited) : sendNew()
    },
    done: wording.sent,
    leave: 1,
    repeatable: true,
  })
  /** As it was read last */
  let known = kind.empty()
  watch(record, (found) => {
    if (!found) return
    const now = draftOf(found)
    const [cn, mn] = [followed(known.cn, draft.cn, now.cn), followed(known.mn, draft.mn, now.mn)]
    const own = { ...followed(known, draft, now), cn, mn }
    Object.assign(draft, now)
    begin()
    Object.assign(draft, own)
    known = now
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
