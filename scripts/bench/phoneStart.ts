// Starts a phone build once, in a process that has run nothing of it yet, and says how many milliseconds of work it was.
import { startPhone } from '../../tests/phone/phone'

const [build, url, kept] = process.argv.slice(-3) as [string, string, string]
const fail = (fault: string) => {
  throw new Error(fault)
}
const { start } = await startPhone(build, url, JSON.parse(kept) as Record<string, string>, fail)
process.stdout.write(`${start}`, () => process.exit())
