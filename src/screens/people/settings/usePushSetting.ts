import { ref } from 'vue'
import { herdsman } from '@/common/texts/herdsman'
import { usePage } from '@/common/usePage'
import { useSending } from '@/common/useSending'
import { pushSetting } from '@/model/people/account'

const saved = { cn: '设置成功', mn: herdsman.tips.saveOk.mn }

/** Whether the server may send this user notifications. */
export function usePushSetting() {
  const { say } = usePage()
  const openPush = ref(true)
  const { send } = useSending()
  let chosen = false

  pushSetting.get().then(
    // A late answer says nothing any more about a switch that was turned meanwhile.
    ({ result }) => result && !chosen && (openPush.value = result.openPush === 1),
    () => {},
  )

  async function setOpenPush(on: boolean) {
    const before = openPush.value
    chosen = true
    openPush.value = on
    let accepted = false
    await send(() => pushSetting.save(on), {
      done() {
        accepted = true
        say(saved)
      },
    })
    if (!accepted) openPush.value = before
  }

  return { openPush, setOpenPush }
}
