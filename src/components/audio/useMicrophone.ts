import { usePage } from '@/common/page/usePage'
import { microphone } from '@/platform/recorder'
import { openAppSettings, systemName } from '@/platform/system'
import { texts } from './texts'

/** Whether the app may record now. If not, the user learns why, and where to change it. */
export function useMicrophone() {
  const { ask } = usePage()
  return async function mayRecord(): Promise<boolean> {
    const access = await microphone()
    if (access === 'granted') return true
    const why = access === 'off' ? texts.microphoneOff : texts.microphoneRefused
    if (access === 'off' || systemName() === 'browser') void ask(why, undefined, { yes: texts.understood, no: false })
    else if (await ask(why, undefined, { yes: texts.settings })) openAppSettings()
    return false
  }
}
