/** A field as it was filled in. Its files and its clip stand as the record has them. */
export interface Filled {
  name: string
  text?: string
  files?: unknown
  clip?: number | string
}
