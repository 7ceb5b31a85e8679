/*
 * Lets a publisher add and remove later notes on his post, and lets readers page through them.
 * Notes are kept in the part that they were written for, the newest in front, and the list relies
 * on that order instead of sorting.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import { notFound, ownPost } from './publishChecks'

/** What publishers tell of their posts later on. A footprint belongs to one language of a post, and has its text in both. */
export const footprints: Area = {
  main(routes, { posts, files, nextId }) {
    routes.open.get('release/releaseinfotrack', (call) => {
      const found = posts.withPart(call.needNumber('releaseInfoId'))
      if (!found) throw notFound(call)
      // Both texts are taken out of the record, and the one in the caller's language goes back in
      // as `content`.
      const records = found.part.footprints.map(({ contentCn, contentMn, images, ...one }) => ({
        ...one,
        content: call.language ? contentMn : contentCn,
        images: images.map((fileId) => ({ fileId })),
      }))
      return pageOf(records, call)
    })
    routes.post('release/releaseinfotrack', (call) => {
      const found = posts.withPart(call.needNumber('releaseInfoId'))
      // `found!` below relies on ownPost throwing when there is no post.
      ownPost(call, found?.post)
      const images = call.list<number | string>('images').map(Number)
      if (images.length > 9 || images.some((id) => !files.get(id))) throw call.refusal('图片有误', 'ᠵᠢᠷᠤᠭ ᠪᠤᠷᠤᠭᠤ ᠪᠠᠢᠨ᠎ᠠ')
      const [contentCn, contentMn] = [call.text('contentCn'), call.text('contentMn')]
      found!.part.footprints.unshift({ id: nextId(), contentCn, contentMn, createTime: Date.now(), images })
    })
    routes.delete('release/releaseinfotrack/:id', (call) => {
      const id = call.needNumber('id')
      const post = posts.list.find(({ parts }) => parts.some((part) => part.footprints.some((one) => one.id === id)))
      // ownPost runs once, before the first part is touched, so a refused caller changes nothing.
      for (const part of ownPost(call, post).parts) part.footprints = part.footprints.filter((one) => one.id !== id)
    })
  },
}
