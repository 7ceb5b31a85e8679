/*
 * Checks that two open pages of the same order share their ticks, and that these start afresh once
 * the page that decided has gone.
 */
import { expect, it, vi } from 'vitest'
import { nextTick, shallowRef } from 'vue'
import { keptRecord } from '@/common/storage'
import type { LivestockOrder } from '@/model/orders/order'
import { orderStatus } from '@/model/orders/states'
import { createApp } from '../../../../tests/uni'
import { useTicked } from './useTicked'

vi.mock('@dcloudio/uni-app', () => ({ onShow() {}, onHide() {}, onLoad() {}, onUnload() {}, onBackPress() {} }))

const orderOf = (...ids: number[]) =>
  ({ status: orderStatus.pastureConfirms, livestockOrderLivestockEntityList: ids.map((id) => ({ id })) }) as LivestockOrder

/**
 * `useTicked` registers `onUnmounted`, so it has to run in the setup of a mounted component.
 */
function openOrder() {
  const order = shallowRef<LivestockOrder>()
  let ticks!: ReturnType<typeof useTicked>
  const page = createApp({
    setup() {
      ticks = useTicked(1, order)
      return () => null
    },
  })
  page.mount({})
  async function load(...ids: number[]) {
    order.value = orderOf(...ids)
    // Lets the watcher of the order run before the ticks are read.
    await nextTick()
    return ticks.ticked.value
  }
  return { page, ticks, load }
}

it('shows what was decided until the page has gone, and has what is left decided anew', async () => {
  // The same order lies open below, as the card of a chat opens it anew.
  const [below, top] = [openOrder(), openOrder()]
  await below.load(1, 2, 3)
  await top.load(1, 2, 3)
  top.ticks.tick([2, 3], false)
  // Clears what is kept on the phone but not the shared set, so the page still shows [1].
  top.ticks.decide()
  expect(top.ticks.ticked.value).toEqual([1])
  expect(keptRecord('untickedAnimals')).toEqual({})
  // Going away empties the shared set, so 2 and 3 come back ticked below.
  top.page.unmount()
  expect(await below.load(2, 3)).toEqual([2, 3])
})
