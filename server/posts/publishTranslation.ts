import { refuse } from '../answer'
import type { World } from '../world'
import type { Language, Part, Post, Value } from './posts'

/** The translator's texts by the code of their field. */
type Texts = Record<string, unknown>

/** Choices, numbers and pictures mean the same in both languages; texts are the translator's, and nobody speaks anew. */
function translated(world: World, post: Post, language: Language, texts: Texts): Value[] {
  const category = world.categories.get(post.categoryId)!
  const source = post.parts[(1 - language) as Language].content!
  const name = language ? category.nameMn : category.nameCn
  return source.props.flatMap(({ propertyId, value }) => {
    const { code, type } = category.props.find(({ id }) => id === propertyId)!
    if (type === 'voice') return []
    const text = texts[code] ?? (code === 'title' ? name : value)
    return { propertyId, value: typeof text === 'number' ? text : String(text) }
  })
}

/** Brings the translations that the post of the part waits for; those of all posts for 0. */
export function translate(world: World, partId: number, texts: Texts) {
  const wanted = partId ? [world.posts.withPart(partId)?.post ?? refuse('no such part')] : world.posts.list
  const done: number[] = []
  for (const post of wanted) {
    for (const part of post.parts.filter((one: Part) => one.translating)) {
      const source = post.parts[part.language ? 0 : 1]
      part.content = { ...source.content!, props: translated(world, post, part.language, texts) }
      part.translating = false
      part.updateTime = Date.now()
      done.push(part.id)
    }
  }
  return { releaseInfoIds: done }
}
