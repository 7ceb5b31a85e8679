import { resolve } from 'node:path'
import type { Call, Phone } from './phone'

/** The phone's microphone. Any file passes for a recording. */
export class Microphone {
  isOn = false
  /** It hands no recording over before `handOver`. */
  isStuck = false
  handOver = () => {}

  constructor(private phone: Pick<Phone, 'soon'>) {}

  /** As the framework finds it */
  recorder() {
    let done: Call<string> = () => {}
    return {
      record: (_how: object, told: Call<string>) => {
        this.isOn = true
        done = told
      },
      stop: () => {
        this.isOn = false
        const handOver = () => done(`file://${resolve('src/static/logo.png')}`)
        if (this.isStuck) this.handOver = handOver
        else this.phone.soon(handOver, 250)
      },
    }
  }
}
