/*
 * Keeps one on/off value in step with a flag on the server, where it is 1 or 0. It is read once
 * during setup; a change shows at once, is then sent, and is taken back unless `done` ran.
 */
import { ref } from 'vue'
import { say } from '@/common/messages'
import { $api } from '@/common/request'
import { herdsman } from '@/common/texts/herdsman'
import { useSending } from '@/common/useSending'

const saved = { cn: '设置成功', mn: herdsman.tips.saveOk.mn }

/** Whether the server may send this user notifications. */
export function usePushSetting() {
  // Stays true when the read fails or brings no result.
  const openPush = ref(true)
  const { send } = useSending()

  $api.GET<{ openPush: number }>('user/usersetting/user').then(
    ({ result }) => result && (openPush.value = result.openPush === 1),
    () => {},
  )

  async function setOpenPush(on: boolean) {
    const before = openPush.value
    openPush.value = on
    let accepted = false
    await send(() => $api.PUT('user/usersetting/user', { openPush: on ? 1 : 0 }, 'JSON'), {
      done() {
        accepted = true
        say(saved)
        return 'stay'
      },
    })
    if (!accepted) openPush.value = before
  }

  return { openPush, setOpenPush }
}
