/*
 * Loads the push setting, shows it as a switch and saves each turn of it. Two counters keep late
 * answers harmless: `turns` counts the user's changes, `loads` the attempts to read.
 */
import { ref } from 'vue'
import { askLater } from '@/common/client/lookup'
import { noAnswer, reported, silently } from '@/common/client/request'
import { useSwitch } from '@/common/forms/useSwitch'
import { usePage } from '@/common/page/usePage'
import { herdsman } from '@/common/texts/herdsman'
import { pushSetting } from '@/model/people/account'

const saved = { cn: '设置成功', mn: herdsman.tips.saveOk.mn }

/** Whether the server may send this user notifications. */
export function usePushSetting() {
  const { here, say } = usePage()
  // Shown as on until the server's answer arrives.
  const openPush = ref(true)
  let turns = 0
  let loads = 0

  async function load() {
    const [mine, before] = [++loads, turns]
    const answer = await pushSetting.get().catch(reported)
    // A late answer says nothing any more about a switch that was turned meanwhile.
    if (answer?.result && before === turns) openPush.value = answer.result.openPush === 1
    if (answer?.code === noAnswer) askLater(() => void again(mine))
  }
  async function again(lost: number) {
    await here()
    // Only the newest load is repeated: if the first got no answer and a second has begun, 1 is
    // not 2 and the first gives up.
    if (lost === loads) void silently(load)
  }
  void load()

  function save(on: boolean) {
    turns += 1
    return pushSetting.save(on)
  }
  const { on, turn } = useSwitch(openPush, save, { done: () => say(saved), lost: () => silently(load) })
  return { openPush: on, setOpenPush: turn }
}
