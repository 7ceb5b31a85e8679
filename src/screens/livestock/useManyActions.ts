import type { ApiResponse } from '@/common/client/request'
import { useActing } from '@/common/forms/useActing'
import { refusal } from '@/common/forms/useSending'
import { inMemory } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth, withReason } from '@/common/texts/fill'
import { useTellingOutcome } from '@/components/animal/useTellingOutcome'
import { may } from '@/model/livestock/animal'
import { animalsWith, deleteAnimals, joinHerds, leaveHerd, type Outcome } from '@/model/livestock/many'
import { aboutMany, texts } from './texts'

/** What is done to all chosen animals at once. `then` gets those to which it was not done: only they stay chosen. */
export function useManyActions(then: (left: number[]) => unknown) {
  const { ask, open, say, whileWaiting } = usePage()
  const { acting, act } = useActing()
  const tell = useTellingOutcome()

  const ended = (done: Bilingual, kept: number[] = []) => (outcome: Outcome) => {
    tell(outcome, done)
    then([...kept, ...outcome.left])
  }

  /** Deletes those whose state allows it. The question tells how many others there are. */
  function erase(ids: number[]) {
    let kept: number[] = []
    async function choose() {
      const answer = await whileWaiting(animalsWith(ids))
      if (!answer.result) return void say(refusal(answer), 2000)
      const deletable = answer.result.filter(may.delete).map(({ id }) => id)
      kept = answer.result.filter((animal) => !may.delete(animal)).map(({ id }) => id)
      if (!deletable.length) return void say(kept.length ? texts.noneDeletable : texts.deleted, 2000)
      const question = aboutMany(ids.length, kept.length ? fillBoth(texts.askDeleteSome, kept.length, deletable.length) : texts.askDeleteMany)
      return (await ask(question, undefined, { danger: true })) ? deletable : undefined
    }
    return act<Outcome, number[]>({
      ask: choose,
      send: deleteAnimals,
      done: (outcome) => ended(texts.deleted, kept)(outcome),
      failed: withReason(texts.notDeleted),
    })
  }

  const join = (ids: number[], herds: number[]) =>
    act({ send: () => joinHerds(herds, ids), done: ended(texts.added), failed: withReason(texts.notAdded) })

  return {
    acting,
    join,
    /** By their rows in the open herd */
    leave: (rows: ReadonlyMap<number, number>) =>
      act({
        ask: { text: aboutMany(rows.size, texts.askRemove), danger: true },
        async send(): Promise<ApiResponse<Outcome>> {
          const { result, ...answer } = await leaveHerd(Array.from(rows.values()))
          const left = new Set(result?.left)
          const animals = (isLeft: boolean) => Array.from(rows.keys()).filter((id) => left.has(rows.get(id)!) === isLeft)
          return { ...answer, result: result && { ...result, done: animals(false), left: animals(true) } }
        },
        done: ended(texts.removed),
        failed: withReason(texts.notRemoved),
      }),
    erase,
    toHerd: (ids: number[], livestockTypeId?: number) =>
      open<number[]>('/pages/pasture/cn/MyAnimal/selectGroup', { livestockTypeId, animals: ids.length }, (herds) => void join(ids, herds)),
    change: (ids: number[], livestockTypeId?: number) =>
      open<number[]>('/pages/pasture/cn/MyAnimal/picker', { list: inMemory(ids), livestockTypeId }, then),
  }
}
