/**
 * The ids of a record's files, in whichever way it keeps them: one id, a list of ids, that list as text, or a list of
 * entries `{fileId}`. 0, null, "" and "undefined" are none.
 */
export function fileIdsIn(kept: unknown): number[] {
  const list = typeof kept === 'string' && kept.startsWith('[') ? (JSON.parse(kept) as unknown) : kept
  return (Array.isArray(list) ? list : [list])
    .map((one: unknown) => Number(typeof one === 'object' && one && 'fileId' in one ? one.fileId : one))
    .filter((id) => id > 0)
}
