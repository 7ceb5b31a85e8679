type Id = number | string

/** Ids travel as numbers or, out of a route, as their text: they are compared by value. Without an id nothing is the same. */
export const sameId = (one?: Id, other?: Id) => one !== undefined && other !== undefined && String(one) === String(other)
