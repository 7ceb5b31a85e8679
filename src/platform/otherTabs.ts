/** Tells under which key another tab of the same browser has kept something. A phone has the app open once. */
export function hearOtherTabs(hear: (key: string) => void) {
  // #ifdef H5
  addEventListener('storage', ({ key }) => key && hear(key))
  // #endif
  // #ifdef APP-PLUS
  void hear
  // #endif
}
