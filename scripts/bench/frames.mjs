// What the benchmarks of single pages share.
export const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)]

/** The least of three measurements: now and then the machine, or the browser, adds something of its own. */
export async function leastOfThree(measure) {
  const found = []
  while (found.length < 3) found.push(await measure())
  return Math.min(...found)
}

export async function login(url, mobile) {
  const response = await fetch(`${url}/api/user/auth/mobile/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ mobile, password: 'lanxi123', system: 'lanxi' }),
  })
  return (await response.json()).result
}

/** What the app keeps of whoever is signed in */
export const keptOf = (user) => ({ systemLanguage: 'cn', userInfo: JSON.stringify(user), token: user.token, odooToken: user.odooToken })

/** Has each page of a browser begin with what was kept. */
export const beginWith = (browser, kept) =>
  browser.addInitScript((kept) => Object.entries(kept).forEach(([key, value]) => localStorage.setItem(key, value)), kept)

/** What a phone keeps that works in a pasture with large orders, and those that fill its screen, the largest first */
export async function pastureWithOrders(url) {
  const user = await login(url, '13800000001')
  const get = async (path) => (await (await fetch(`${url}/api/${path}`, { headers: { token: user.token } })).json()).result
  const pasture = await get('ranch/ranch/2')
  const { list } = await get('purchase/livestockorder/ranch/all?ranchId=2&limit=60&orderStatus=4')
  const size = ({ saleLivestockTypeCount: types }) => types.reduce((sum, { count }) => sum + count, 0)
  const orders = list.filter((order) => size(order) > 3).sort((a, b) => size(b) - size(a))
  return { kept: { ...keptOf(user), pasture: JSON.stringify(pasture) }, orders }
}

/** Milliseconds of work in the longest frame while something happens, or in the longest of so large a part of them. */
export async function longestFrame(session, act, part = 1) {
  const events = []
  const collect = ({ value }) => events.push(...value)
  session.on('Tracing.dataCollected', collect)
  await session.send('Tracing.start', {
    transferMode: 'ReportEvents',
    traceConfig: { includedCategories: ['toplevel', 'disabled-by-default-devtools.timeline'] },
  })
  await act()
  const complete = new Promise((done) => session.once('Tracing.tracingComplete', done))
  await session.send('Tracing.end')
  await complete
  session.off('Tracing.dataCollected', collect)
  const main = events.find(({ name, args }) => name === 'thread_name' && args.name === 'CrRendererMain')
  const tasks = events.filter(({ name, pid, tid, tdur }) => name === 'RunTask' && tdur > 1000 && pid === main.pid && tid === main.tid)
  const work = tasks.map(({ tdur }) => tdur / 1000).sort((a, b) => a - b)
  return work[Math.ceil(work.length * part) - 1]
}
