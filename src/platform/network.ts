/** Whether there is any network at this moment. Browsers on computers tell no kind of network, only whether there is one. */
export const isOnline = () =>
  new Promise<boolean>((known) =>
    uni.getNetworkType({
      success: ({ networkType }) => known(networkType !== 'none' && globalThis.navigator?.onLine !== false),
      fail: () => known(true),
    }),
  )
