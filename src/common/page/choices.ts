/** uni-app's own list of ways to go on, at the lower edge. Tells the place of the chosen one. */
export const chooseBelow = (itemList: string[]) =>
  new Promise<number | undefined>((resolve) =>
    uni.showActionSheet({
      itemList,
      success: ({ tapIndex }) => resolve(tapIndex),
      fail: () => resolve(undefined),
    }),
  )
