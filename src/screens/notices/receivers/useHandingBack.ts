import { askBeforeLeaving } from '@/common/page/leaving'
import { usePage } from '@/common/page/usePage'

/** Hands what was chosen back to the page that asked for it. Who has changed it and leaves in another way is asked first. */
export function useHandingBack(ids: () => number[]) {
  const { giveBack } = usePage()
  let given = ids().join()
  askBeforeLeaving(() => ids().join() !== given)

  return (chosen: unknown) => {
    given = ids().join()
    giveBack(chosen)
  }
}
