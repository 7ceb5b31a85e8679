/** The user is back from another app, and it has told nothing. It may still do so `late`. */
export class GivenUp extends Error {
  constructor(readonly late: Promise<unknown>) {
    super()
  }
}

const patience = 5000

/** Another app may never answer: nobody waits for it longer than some seconds after the return from there. */
export async function unlessGivenUp<T>(answer: Promise<T>): Promise<T> {
  // #ifdef H5
  return answer
  // #endif
  // #ifdef APP-PLUS
  let returned = () => {}
  const givenUp = new Promise<never>((_, fail) => {
    returned = () => void setTimeout(() => fail(new GivenUp(answer)), patience)
  })
  uni.onAppShow(returned)
  try {
    return await Promise.race([answer, givenUp])
  } finally {
    uni.offAppShow(returned)
  }
  // #endif
}
