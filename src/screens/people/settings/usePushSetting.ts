import { ref } from 'vue'
import { reported } from '@/common/client/request'
import { useSwitch } from '@/common/forms/useSwitch'
import { usePage } from '@/common/page/usePage'
import { herdsman } from '@/common/texts/herdsman'
import { pushSetting } from '@/model/people/account'

const saved = { cn: '设置成功', mn: herdsman.tips.saveOk.mn }

/** Whether the server may send this user notifications. */
export function usePushSetting() {
  const { say } = usePage()
  const openPush = ref(true)
  let chosen = false

  void pushSetting.get().then(({ result }) => {
    // A late answer says nothing any more about a switch that was turned meanwhile.
    if (result && !chosen) openPush.value = result.openPush === 1
  }, reported)

  function save(on: boolean) {
    chosen = true
    return pushSetting.save(on)
  }
  const { on, turn } = useSwitch(openPush, save, { done: () => say(saved) })
  return { openPush: on, setOpenPush: turn }
}
