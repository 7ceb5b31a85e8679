/*
 * Runs one action on many animals and then tells the caller which of them stay chosen. Deleting,
 * joining and leaving a herd go through the shared `act`, and their outcome ends in `ended`, which
 * reports it and calls `then`. The two that open a page pass `then` along as the callback of that
 * page instead.
 */
import type { ApiResponse } from '@/common/client/request'
import { useActing } from '@/common/forms/useActing'
import { inMemory } from '@/common/page/routes'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { withReason } from '@/common/texts/fill'
import { aboutMany } from '@/components/animal/texts'
import { useAskingMany, type Chosen } from '@/components/animal/useAskingMany'
import { useTellingOutcome } from '@/components/animal/useTellingOutcome'
import { may } from '@/model/livestock/animal'
import { deleteAnimals, joinHerds, leaveHerd, type Outcome } from '@/model/livestock/many'
import { texts } from './texts'

/** What is done to all chosen animals at once. `then` gets those to which it was not done: only they stay chosen. */
export function useManyActions(then: (left: number[]) => unknown) {
  const { moving, open } = usePage()
  const { acting, act } = useActing()
  const tell = useTellingOutcome()
  const askMany = useAskingMany()

  // Takes what is known beforehand and returns the handler for the outcome. With 10 chosen, 2 of
  // them kept back and 1 refused by the server, it tells the outcome against 10 and hands 3 ids to
  // `then`.
  const ended =
    (done: Bilingual, chosen: number, kept: number[] = []) =>
    (outcome: Outcome) => {
      tell(outcome, done, chosen)
      then([...kept, ...outcome.left])
    }

  /** Deletes those whose state allows it. */
  function erase(ids: number[]) {
    // Set in `send` and read in `done`, since the split into able and kept is only known once the
    // user has answered.
    let chosen: Chosen
    return act({
      ask: () =>
        askMany(ids, { may: may.delete, all: texts.askDeleteMany, some: texts.askDeleteSome, none: texts.noneDeletable, danger: true }),
      send(asked: Chosen) {
        chosen = asked
        return deleteAnimals(asked.able)
      },
      // Wrapped in a function so that `chosen` is read after sending. Calling `ended` directly
      // here would read it while the object is being built, before it has a value.
      done: (outcome) => ended(texts.deleted, chosen.able.length + chosen.kept.length, chosen.kept)(outcome),
      failed: withReason(texts.notDeleted),
    })
  }

  const join = (ids: number[], herds: Parameters<typeof joinHerds>[0], ask?: Bilingual) =>
    act({ ask, send: () => joinHerds(herds, ids), done: ended(texts.added, ids.length), failed: withReason(texts.notAdded) })

  return {
    acting,
    join,
    /** By their rows in the open herd */
    leave: (rows: ReadonlyMap<number, number>) =>
      act({
        ask: { text: aboutMany(rows.size, texts.askRemove), danger: true },
        // The server is asked by row and answers by row, but `then` needs animal ids. With rows
        // 7→70 and 8→80 and 80 left over, `done` becomes [7] and `left` becomes [8]. An answer
        // without a result passes through without one.
        async send(): Promise<ApiResponse<Outcome>> {
          const { result, ...answer } = await leaveHerd(Array.from(rows.values()))
          const left = new Set(result?.left)
          const animals = (isLeft: boolean) => Array.from(rows.keys()).filter((id) => left.has(rows.get(id)!) === isLeft)
          return { ...answer, result: result && { ...result, done: animals(false), left: animals(true) } }
        },
        done: ended(texts.removed, rows.size),
        failed: withReason(texts.notRemoved),
      }),
    erase,
    // While the page leaves, what was chosen may be gone.
    toHerd: (ids: number[], livestockTypeId?: number) =>
      moving.value || open('/pages/pasture/cn/MyAnimal/selectGroup', { list: inMemory(ids), livestockTypeId }, then),
    // While `moving` is set, nothing is opened and `then` is not called.
    change: (ids: number[], livestockTypeId?: number) =>
      moving.value || open('/pages/pasture/cn/MyAnimal/picker', { list: inMemory(ids), livestockTypeId }, then),
  }
}
