// The engine that runs the app's script on Android phones is older than their web views, and lacks these two.

if (!Object.fromEntries) {
  Object.fromEntries = (entries: Iterable<readonly unknown[]>) => {
    const record: Record<string, unknown> = {}
    for (const [key, value] of entries) record[key as string] = value
    return record
  }
}

if (!String.prototype.matchAll) {
  String.prototype.matchAll = function* (pattern) {
    const search = new RegExp(pattern)
    for (let match = search.exec(String(this)); match; match = search.exec(String(this))) {
      if (!match[0]) search.lastIndex += 1
      yield match
    }
    return undefined
  }
}
