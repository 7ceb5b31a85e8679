/** Whether there is a Mongolian word in a text. */
export const isMongolian = (text: string) => /[\u1820-\u18AA]/.test(text)

/** What stands between words. The narrow blank U+202F stands within one: it joins a Mongolian ending to its word. */
export const blanks = /[^\S\u202F]+/g
