type Fields = Record<string, unknown>

/**
 * Servers write out what is not set: the main server as null, the purchasing platform as false. An answer is read without it,
 * but for rows, of which there are none then.
 */
export function dropEmpty(answer: unknown, empty: unknown[] = [null]) {
  if (typeof answer !== 'object' || !answer) return
  for (const [name, value] of Object.entries(answer)) {
    if (!empty.includes(value)) dropEmpty(value, empty)
    else if (name === 'list' || name === 'items') (answer as Fields)[name] = []
    else if (!Array.isArray(answer)) delete (answer as Fields)[name]
  }
}
