import { settle } from './layers'

/** uni-app's own list of ways to go on, at the lower edge. Tells the place of the chosen one. */
export function chooseBelow(itemList: string[]) {
  settle()
  return new Promise<number | undefined>((resolve) =>
    uni.showActionSheet({
      itemList,
      success: ({ tapIndex }) => resolve(tapIndex),
      fail: () => resolve(undefined),
    }),
  )
}
