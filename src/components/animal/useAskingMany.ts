import { refusal } from '@/common/forms/useSending'
import { usePage } from '@/common/page/usePage'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { general } from '@/common/texts/general'
import type { Animal } from '@/model/livestock/animal'
import { readAnimalsWith } from '@/model/livestock/many'
import { aboutMany } from './texts'

interface Question {
  /** What an animal's state must allow */
  may: (animal: Animal) => boolean
  all: Bilingual
  /** Asked when some have to be left out: how many, and how many are left */
  some: Bilingual
  /** Said when none is left */
  none: Bilingual
  danger?: boolean
}

/** Whom it can be done to, and whom not */
export interface Chosen {
  able: number[]
  kept: number[]
}

/**
 * Asks before something is done to many animals, as they are by now: those that are no more do not count, and those whose state
 * forbids it are left out. Gives nothing when the user thought better of it.
 */
export function useAskingMany() {
  const { ask, say, whileWaiting } = usePage()

  return async function askMany(ids: number[], { may, all, some, none, danger }: Question): Promise<Chosen | undefined> {
    const answer = await whileWaiting(readAnimalsWith(ids))
    if (!answer.result) return void say(refusal(answer), 2000)
    const able = answer.result.filter(may).map(({ id }) => id)
    const kept = answer.result.filter((animal) => !may(animal)).map(({ id }) => id)
    if (!able.length) return void say(kept.length ? none : general.gone, 2000)
    const question = kept.length ? fillBoth(some, kept.length, able.length) : all
    return (await ask(aboutMany(answer.result.length, question), danger ? general.warning : undefined, { danger }))
      ? { able, kept }
      : undefined
  }
}
