import { computed, ref, shallowRef } from 'vue'
import type { ApiResponse } from '@/common/client/request'
import { refusal } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import { general } from '@/common/texts/general'
import { currentPosition } from '@/platform/position'
import type { Region } from '@/store/userinfoStore'
import { readRegionsAbove, readRegionsAt, readRegionsUnder, rootRegion } from './region'

/** One level of a region choice: what it offers, once that was asked for, and what was chosen. */
export interface RegionRow {
  list?: Region[]
  region?: Region
}

export type RegionChain = ReturnType<typeof useRegionChain>

const emptyRows = (): RegionRow[] => [{}, {}, {}, {}, {}]

const regionsIn = (answer?: ApiResponse<Region[]>) => (answer?.code === 0 && Array.isArray(answer.result) ? answer.result : undefined)

const failed = () => undefined

/**
 * Regions one under the other, from the province down to the village. Every choice empties the rows below it, and what
 * was asked for before it no longer counts. The province can only be chosen where there are several.
 */
export function useRegionChain(provinces?: Region[]) {
  const { say, whileWaiting } = usePage()
  const rows = shallowRef(emptyRows())
  rows.value[0] = { region: rootRegion, list: provinces }
  /** The row whose list is shown */
  const opened = ref<number>()
  let choices = 0
  let opening = 0

  const chosen = computed(() => rows.value.flatMap(({ region }) => region ?? []))
  const deepest = computed<Region | undefined>(() => chosen.value[chosen.value.length - 1])

  function change(next: (row: RegionRow, index: number) => RegionRow) {
    rows.value = rows.value.map(next)
  }

  function close() {
    opening += 1
    opened.value = undefined
  }

  /** The row takes the region; without one it stands for all regions of the row above. */
  function choose(row: number, region?: Region) {
    choices += 1
    close()
    change((old, index) => (index < row ? old : index === row ? { list: old.list, region } : {}))
  }

  /** Regions that the user waits for; nothing once he has chosen something else, or when he was told why not. */
  async function wanted(asking: Promise<ApiResponse<Region[]>>, isStill: () => boolean) {
    const answer = await whileWaiting(asking).catch(failed)
    if (!isStill()) return
    const regions = regionsIn(answer)
    if (answer && !regions) say(refusal(answer.code === 0 ? {} : answer, general.loadFailed), 2000)
    return regions
  }

  /** Shows the list of a row that lies under a chosen region. */
  async function open(row: number) {
    close()
    const mine = opening
    const above = rows.value[row - 1]?.region?.id
    if (!rows.value[row]!.list && above) {
      const list = await wanted(readRegionsUnder(above), () => mine === opening)
      if (!list) return
      change((old, index) => (index === row ? { ...old, list } : old))
    }
    if (rows.value[row]!.list) opened.value = row
  }

  const at = (regions: Region[], row: number) => regions.find(({ level }) => level === row + 1)

  /** Shows a region with all that it lies in. */
  async function show(id: number) {
    const mine = choices
    const regions = await wanted(readRegionsAbove(id), () => mine === choices)
    if (regions) change((old, index) => ({ ...old, region: at(regions, index) ?? old.region }))
  }

  /** Shows where the phone is. False when nobody knows which regions lie there. */
  async function locate(): Promise<boolean> {
    const mine = choices
    const point = await currentPosition().catch(failed)
    if (!point || mine !== choices) return true
    const regions = regionsIn(await readRegionsAt(point).catch(failed))
    if (mine !== choices) return true
    // Outside of the land there are none, and without its province a row opens nothing.
    if (!regions?.length) return false
    choices += 1
    close()
    rows.value = emptyRows().map((_, index) => ({ region: at(regions, index) }))
    return true
  }

  return { rows, opened, chosen, deepest, choose, open, close, show, locate }
}
