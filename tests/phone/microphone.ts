import { resolve } from 'node:path'
import type { Call, Phone } from './phone'

/** The phone's microphone. It hears always the same. */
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
        const handOver = () => done(`file://${resolve('server/pictures/clips/greeting.wav')}`)
        if (this.isStuck) this.handOver = handOver
        else this.phone.soon(handOver, 250)
      },
    }
  }
}
