/*
 * Serves single posts to readers and keeps their favourites. A favourite is an entry in the post's
 * own `collectors`, from the user's id to a collectId, so listing favourites goes through all
 * posts. The collectId also gives the order of the list, with the highest first. Posts are read by
 * the id of one language part, whereas a favourite can be named by the id of the post or of a
 * part.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { Post } from './posts'
import { notFound } from './publishChecks'
import { partRecord } from './publishRecords'

/** The post that a favourite is about, also when it is gone: by its own id or by that of a part. */
function collectable(call: Call): Post {
  const [releaseId, partId] = [call.number('releaseId'), call.number('releaseInfoId')]
  // Looks through the whole list without regard to deleteTime, so a favourite can be given up
  // after its post was deleted.
  const post = call.world.posts.list.find((one) => one.id === releaseId || one.parts.some((part) => part.id === partId))
  if (!post) throw notFound(call)
  return post
}

/** Reading a post, and keeping it as a favourite. */
export const marketReaders: Area = {
  main(routes, world) {
    const { posts } = world

    // What somebody offers in one language, on his business card.
    routes.open.get('release/releaseinfo/user', (call) => {
      const userId = call.needNumber('userId')
      const own = posts.onShelf(call.language).filter(({ post }) => post.userId === userId)
      // `filter` has already made a new array, so sorting in place doesn't disturb what onShelf
      // returned.
      const newest = own.sort((a, b) => b.part.createTime - a.part.createTime)
      return { list: newest.map(({ post, part, content }) => partRecord(call, post, part, content)) }
    })
    routes.get('release/releaseinfo/:id/phone', (call) => {
      // The empty object lets one check cover both a missing part and a part without content.
      const { content } = posts.withPart(call.needNumber('id'))?.part ?? {}
      if (!content) throw notFound(call)
      return { phone: content.phone }
    })
    routes.open.get('release/releaseinfo/:id', (call) => {
      const found = posts.withPart(call.needNumber('id'))
      if (!found?.part.content) throw notFound(call)
      // The publisher's own visits don't count. The route is open, so there may be no session;
      // such a visitor has no user id, differs from the publisher and is counted.
      if (found.post.userId !== call.session?.user.id) found.part.pageviews++
      return partRecord(call, found.post, found.part, found.part.content)
    })
    routes.open.get('release/releaseinfo/:id/release', (call) => {
      const found = posts.withPart(call.needNumber('id'))
      if (!found) throw notFound(call)
      const [cn, mn] = found.post.parts
      return { id: found.post.id, releaseInfoCnId: cn.id, releaseInfoMnId: mn.id }
    })

    routes.get('release/usercollect', (call) => {
      const kept = posts.list.flatMap((post) => {
        const collectId = post.collectors.get(call.user.id)
        // The language serves as the index into the two parts. A favourite whose post lacks that
        // language is left out of this list but stays kept.
        const part = post.parts[call.language]
        return collectId && part.content ? [{ collectId, post, ...partRecord(call, post, part, part.content) }] : []
      })
      const keyword = call.text('keyword').trim()
      // A blank keyword is contained in any value, so it filters out no post that has props.
      const said = kept.filter(({ props }) => props.some(({ value }) => String(value).includes(keyword)))
      const newest = said.sort((a, b) => b.collectId - a.collectId)
      // The post was carried along for its deleteTime, which tells the client that a favourite is
      // gone. It is taken out here so that the stored object isn't sent.
      return pageOf(
        newest.map(({ post, ...record }) => ({ ...record, deleteTime: post.deleteTime })),
        call,
      )
    })
    routes.post('release/usercollect', (call) => {
      const { collectors, deleteTime } = collectable(call)
      // A deleted post can't become a favourite, though collectable finds it.
      if (deleteTime) throw notFound(call)
      // A second request keeps the first collectId, so the favourite doesn't move up in the list.
      if (!collectors.has(call.user.id)) collectors.set(call.user.id, world.nextId())
    })
    routes.delete('release/usercollect', (call) => {
      collectable(call).collectors.delete(call.user.id)
    })
  },
}
