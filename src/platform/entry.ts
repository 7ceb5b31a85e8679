/** Has the app begin at this page. A phone app always begins at its first page, and goes on from there. */
export function beginAt(page: string) {
  // #ifdef H5
  location.replace(`#${page}`)
  // #endif
  // #ifdef APP-PLUS
  void page
  // #endif
}
