/** Whether the phone has any network at this moment. */
export const isOnline = () =>
  new Promise<boolean>((known) =>
    uni.getNetworkType({ success: ({ networkType }) => known(networkType !== 'none'), fail: () => known(true) }),
  )
