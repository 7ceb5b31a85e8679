/** What was typed, and what a server has made of it: it may keep texts without the blanks at their ends. */
export const sameText = (kept?: number | string | null, typed?: number | string) => String(kept ?? '').trim() === String(typed ?? '').trim()
