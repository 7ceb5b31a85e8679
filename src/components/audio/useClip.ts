import { onUnmounted, ref } from 'vue'
import { $api, expected } from '@/common/client/request'
import type { FileRecord } from '@/common/client/upload'
import { refusal } from '@/common/forms/useSending'
import { onHide } from '@/common/page/hooks'
import { usePage } from '@/common/page/usePage'
import { general } from '@/common/texts/general'
import { clipPlayer } from '@/platform/player'

type FileId = number | string | undefined

/** A voice clip to listen to. In the whole app one plays at a time: who starts tells all others to stop. */
export function useClip(fileId: () => FileId) {
  const { say } = usePage()
  const playing = ref(false)
  /** Both in whole seconds */
  const position = ref(0)
  const length = ref(0)
  let address = ''
  /** A player tells only once that a clip does not play: the next tap loads it anew. */
  let broken = false
  /** From the tap on, also while the clip is still looked for */
  let wanted = false

  const player = clipPlayer({
    length: (seconds) => (length.value = seconds),
    time: (second) => (position.value = second),
    end: rest,
    failed() {
      broken = true
      if (playing.value) say(general.notReached)
    },
  })

  function rest() {
    playing.value = false
    position.value = 0
  }

  function load(url: string) {
    address = url
    broken = false
    player.load(url)
  }

  async function find() {
    const id = fileId()
    if (!Number(id)) return
    const answer = await expected($api.GET<FileRecord>(`file/file/${id}`)).catch(() => undefined)
    if (answer?.result?.url && fileId() === id) load(answer.result.url)
    return answer
  }

  async function play() {
    uni.$emit('stop', fileId())
    wanted = true
    const answer = address ? undefined : await find()
    if (!wanted) return
    if (!address) return answer && say(answer.code ? refusal(answer) : general.notReached, 2000)
    if (broken) load(address)
    playing.value = true
    player.play()
  }

  function pause() {
    playing.value = false
    player.pause()
  }

  function stop() {
    wanted = false
    player.stop()
    rest()
  }

  const heard = (starting: FileId) => {
    if (!starting || String(starting) !== String(fileId())) stop()
  }
  uni.$on('stop', heard)
  uni.$on('stopAudio', stop)
  onHide(stop)
  onUnmounted(() => {
    uni.$off('stop', heard)
    uni.$off('stopAudio', stop)
    stop()
    player.close()
  })

  return { playing, position, length, load, find, play, pause, stop }
}
