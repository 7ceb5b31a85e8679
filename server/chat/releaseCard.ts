/*
 * Finds a post by the id of one of its language parts and packs the whole post into the fields of
 * a chat frame.
 */
import { filledProps } from '../posts/publishRecords'
import type { World } from '../world'
import type { ReleaseCard } from './messages'

/** The card of the post that has this language part. */
export function releaseCard({ posts, categories }: World, partId: number): ReleaseCard | undefined {
  const post = posts.withPart(partId)?.post
  if (!post) return undefined
  const category = categories.get(post.categoryId)!
  // Parts are taken by position, first Cn, then Mn; one without content keeps its id with empty
  // props.
  const [releaseInfoCn, releaseInfoMn] = post.parts.map(({ id, language, content }) => ({
    id,
    props: content ? filledProps(category, content, language) : [],
  }))
  return {
    message: JSON.stringify({ releaseInfoCn, releaseInfoMn, userId: post.userId }),
    releaseId: post.id,
    status: post.isRelease,
  }
}
