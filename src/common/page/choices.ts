import { settle } from './layers'

/** uni-app's own list of ways to go on, at the lower edge, under a title where it needs one. Tells the place of the chosen one. */
export function chooseBelow(itemList: string[], title?: string) {
  settle()
  return new Promise<number | undefined>((resolve) =>
    uni.showActionSheet({
      title,
      itemList,
      success: ({ tapIndex }) => resolve(tapIndex),
      fail: () => resolve(undefined),
    }),
  )
}
