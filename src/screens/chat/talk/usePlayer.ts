/*
 * Plays one clip at a time through a single player that lives as long as the page. The record in
 * playing is the shared state: toggle sets it before it looks for the address, and each later step
 * goes on only while it is still the same record. Hiding the page or the stopAudio event, which a
 * starting recording emits, clears it and so ends a waiting start as well.
 */
import { shallowRef } from 'vue'
import { filesOf } from '@/common/client/files'
import { onHide, onUnload } from '@/common/page/hooks'
import { usePage } from '@/common/page/usePage'
import { general } from '@/common/texts/general'
import { fileAddress } from '@/model/chat/talk'
import { clipPlayer } from '@/platform/player'
import type { MsgItem } from '@/store/chat/records'

/** Plays the clips of a conversation, one at a time. */
export function usePlayer() {
  const { say } = usePage()
  const playing = shallowRef<MsgItem>()
  const rest = () => (playing.value = undefined)
  const player = clipPlayer({
    length() {},
    time() {},
    end: rest,
    failed: () => playing.value && say(general.notReached),
  })

  function stop() {
    if (playing.value) player.stop()
    rest()
  }

  async function toggle(record: MsgItem, address = fileAddress(record)) {
    // Both are read before stop, which clears playing. With clip A playing, a tap on B gives again
    // false and a pause of 100 ms; a second tap on A gives again true and only stops.
    const again = playing.value === record
    const pause = playing.value ? 100 : 0
    stop()
    if (again) return
    playing.value = record
    const source = address || (await filesOf([record.fileId])).get(Number(record.fileId))?.url
    if (playing.value !== record) return
    if (!source) {
      rest()
      return say(general.notReached)
    }
    // A player that was stopped right now takes no other clip yet.
    setTimeout(() => {
      if (playing.value !== record) return
      player.load(source)
      player.play()
    }, pause)
  }

  uni.$on('stopAudio', stop)
  onHide(stop)
  onUnload(() => {
    uni.$off('stopAudio', stop)
    stop()
    player.close()
  })

  return { playing, toggle }
}
