import { usePhotograph } from '@/common/forms/usePhotograph'
import { usePage } from '@/common/page/usePage'
import { general } from '@/common/texts/general'
import { currentPosition } from '@/platform/position'

/** As `usePhotograph`, for pictures that are only taken where the phone knows its place. */
export function useLocatedPhoto() {
  const { here, say, whileWaiting } = usePage()
  const photograph = usePhotograph()

  return async function takePhoto(...how: Parameters<typeof photograph>) {
    const isLocated = await whileWaiting(currentPosition()).then(
      () => true,
      () => false,
    )
    if (!isLocated) return say(general.notLocated, 2000)
    await here()
    return photograph(...how)
  }
}
