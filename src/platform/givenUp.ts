/** The user is back from another app, and it has told nothing. */
export class GivenUp extends Error {}

const patience = 5000

/** Another app may never answer. Some seconds after the return from there this ends, and a late answer is dropped. */
export async function unlessGivenUp<T>(answer: Promise<T>): Promise<T> {
  let returned = () => {}
  const givenUp = new Promise<never>((_, fail) => {
    returned = () => void setTimeout(() => fail(new GivenUp()), patience)
  })
  uni.onAppShow(returned)
  try {
    return await Promise.race([answer, givenUp])
  } finally {
    uni.offAppShow(returned)
  }
}
