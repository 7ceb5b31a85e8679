let waiting: (() => void) | undefined

/**
 * A key that waits for its finger to leave answers earlier when the other thumb goes on, so that the order stays.
 * Without an answer it no longer waits.
 */
export const waitForLift = (press?: () => void) => (waiting = press)

export function answerWaiting() {
  const press = waiting
  waiting = undefined
  press?.()
}
