/** Has the app begin at this page. A phone app always begins at its first page, and goes on from there. */
export function beginAt(page: string) {
  // #ifdef H5
  location.replace(`#${page}`)
  // #endif
  // #ifdef APP-PLUS
  void page
  // #endif
}

/** Starts the app anew, in a browser at the page one looks at. */
export function startAgain() {
  // #ifdef H5
  location.reload()
  // #endif
  // #ifdef APP-PLUS
  plus.runtime.restart()
  // #endif
}
