// Starts a phone build once, in a process that has run nothing of it yet, and says how many milliseconds of work it was.
import { Phone } from '../../tests/phone/phone'

const [build, url, kept] = process.argv.slice(-3) as [string, string, string]
const fail = (fault: string) => {
  throw new Error(fault)
}
const phone = new Phone({ build, server: url, kept: JSON.parse(kept) as Record<string, string>, fault: fail })
process.stdout.write(`${await phone.start()}`, () => process.exit())
