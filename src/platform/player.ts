interface ClipEvents {
  /** The clip's length, as soon as it is known */
  length(seconds: number): void
  /** The second that plays */
  time(second: number): void
  /** The clip has come to its end, or cannot be played */
  end(): void
  /** It cannot be played; `end` follows. */
  failed(): void
}

const whole = (seconds: number) => Math.trunc(seconds) || 0

/** Plays one voice clip after another. `close` frees the player, which then tells nothing more. */
export function clipPlayer(events: ClipEvents) {
  const audio = uni.createInnerAudioContext()
  let asking: ReturnType<typeof setInterval> | undefined

  const stopAsking = () => clearInterval(asking)

  // Phones know a clip's length only some time after they can play it.
  audio.onCanplay(() => {
    stopAsking()
    asking = setInterval(() => {
      if (!whole(audio.duration)) return
      stopAsking()
      events.length(whole(audio.duration))
    }, 500)
  })
  audio.onTimeUpdate(() => events.time(whole(audio.currentTime)))
  audio.onEnded(events.end)
  audio.onError((error) => {
    console.warn('player: the clip does not play', error)
    events.failed()
    events.end()
  })

  return {
    load(address: string) {
      audio.src = address
    },
    play: () => audio.play(),
    pause: () => audio.pause(),
    stop: () => audio.stop(),
    close() {
      stopAsking()
      audio.destroy()
    },
  }
}
