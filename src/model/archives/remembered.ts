import { pasture } from '@/common/texts/pasture'
import { useLivestockLifedataStore } from '@/store/livestockLifedataStore'
import { useCurrentPasture } from '../pastures/pasture'
import type { LifeKind } from './kinds'

const { inputHolder } = pasture

/** What was last entered on this phone for each kind of data. All archives of a pasture share it. */
export function useRemembered() {
  const memory = useLivestockLifedataStore()
  const { ranchId } = useCurrentPasture()

  /** Earlier versions of the app kept the prompt of an empty field as well. */
  function valueOf(type: LifeKind): string {
    const value = memory.getLifedata(ranchId.value, type)?.trim() ?? ''
    return value === inputHolder.cn || value === inputHolder.mn ? '' : value
  }

  const remember = (type: LifeKind, value: string) => memory.setLifedata({ id: ranchId.value, type, value })

  return { valueOf, remember }
}
