type Fields = Record<string, unknown>

/** The names of lists, such as `list` and `livestockIdList` */
const lists = /list$|^(items|props|images|categories)$/i

/**
 * Servers write out what is not set: the main server as null, the purchasing platform as false. An answer is read without it,
 * but for lists, which are empty then.
 */
export function dropEmpty(answer: unknown, empty: unknown[] = [null]) {
  if (typeof answer !== 'object' || !answer) return
  for (const [name, value] of Object.entries(answer)) {
    if (!empty.includes(value)) dropEmpty(value, empty)
    else if (lists.test(name)) (answer as Fields)[name] = []
    else if (!Array.isArray(answer)) delete (answer as Fields)[name]
  }
}
