/** Keeps the user's taps off the page until the answer is there. */
export function whileWaiting<T>(request: Promise<T>, title = ''): Promise<T> {
  uni.showLoading({ title, mask: true })
  return request.finally(() => uni.hideLoading())
}
