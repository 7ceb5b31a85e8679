/** Which text the page of the agreement shows: the `type` that it is opened with. */
export const legalTypes = { agreement: 0, policy: 1 }
export type LegalText = keyof typeof legalTypes
