import type { ApiResponse } from '@/common/client/request'
import type { Bilingual } from '@/common/texts/dictionary'
import { withReason } from '@/common/texts/fill'
import { usePage } from '@/common/page/usePage'
import { useSending } from '@/common/forms/useSending'
import { deleteAnimals, joinHerd, leaveHerd } from '@/model/livestock/many'
import { aboutMany, texts } from './texts'

/** What is done to all chosen animals at once. Every question tells how many they are. */
export function useManyActions(then: () => unknown) {
  const { ask, open, sayDone, whileWaiting } = usePage()
  const { sending, send } = useSending()

  const run = (request: () => Promise<ApiResponse>, done: Bilingual, failed: Bilingual) =>
    send(() => whileWaiting(request()), {
      done() {
        sayDone(done)
        then()
      },
      failed: withReason(failed),
    })

  async function act(count: number, question: Bilingual, ...what: Parameters<typeof run>) {
    if (!sending.value && (await ask(aboutMany(count, question), undefined, { danger: true }))) await run(...what)
  }

  const join = (ids: number[], herd: number) => run(() => joinHerd(herd, ids), texts.added, texts.notAdded)

  return {
    join,
    /** `rows` are theirs in the open herd. */
    leave: (rows: number[]) => act(rows.length, texts.askRemove, () => leaveHerd(rows), texts.removed, texts.notRemoved),
    erase: (ids: number[]) => act(ids.length, texts.askDeleteMany, () => deleteAnimals(ids), texts.deleted, texts.notDeleted),
    toHerd: (ids: number[], livestockTypeId?: number) =>
      open<number[]>('/pages/pasture/cn/MyAnimal/selectGroup', { livestockTypeId }, ([herd]) => {
        if (herd) void join(ids, herd)
      }),
  }
}
