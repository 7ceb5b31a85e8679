import { usePage } from '@/common/page/usePage'
import { microphone } from '@/platform/recorder'
import { openAppSettings } from '@/platform/system'
import { texts } from './texts'

/** Whether the app may record now. If not, the user learns why, and where to change it. */
export function useMicrophone() {
  const { ask } = usePage()
  return async function mayRecord(): Promise<boolean> {
    const access = await microphone()
    if (access === 'granted') return true
    if (access === 'off') void ask(texts.microphoneOff, undefined, { yes: texts.understood, no: false })
    else if (await ask(texts.microphoneRefused, undefined, { yes: texts.settings })) openAppSettings()
    return false
  }
}
