/** A review as it is shown, whichever record it comes from. */
export interface Review {
  /** Who wrote it; left out where that is known */
  face?: string
  name?: string
  /** What else is known of him, such as his number */
  note?: string
  /** 1 to 5 */
  hearts: number
  /** The same in words: before the hearts, or behind them */
  rated?: string
  points?: string
  text: string
  /** As `RecordFiles` takes them */
  files?: unknown
  when: string
  thread: { name: string; text: string; when?: string }[]
}
