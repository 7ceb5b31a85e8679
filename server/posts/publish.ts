/*
 * Serves the routes by which users create, list, edit, shelve and delete their own posts. A post
 * has two language parts, Chinese at index 0 and Mongolian at index 1, and either may lack
 * content. Writes pass the checks of publishChecks before they touch the post, and reads leave
 * through the record builders of publishRecords. Creating, editing and deleting also open or close
 * the payments for translation, so the parts and their payments have to change together.
 */
import { pageOf } from '../answer'
import type { Area } from '../area'
import type { Call } from '../call'
import type { Language, Part, Post } from './posts'
import { browseRegions, contentOf, openCategory, ownPost, type PartForm } from './publishChecks'
import { ownPart, partRecord, postRecord } from './publishRecords'

const other = (post: Post, part: Part) => post.parts[part.language ? 0 : 1]

/** The named part; by the id of its post, the part that the post does not have yet. */
function partToWrite(call: Call): { post: Post; part: Part } {
  const { posts } = call.world
  const id = call.needNumber('id')
  // The id is tried as a part's first and taken for a post's only when no part has it.
  const known = posts.withPart(id)
  const post = ownPost(call, known?.post ?? posts.get(id))
  // With a post id this finds the first part without content; when both are written there is none,
  // and the call is refused.
  const part = known?.part ?? post.parts.find((one) => !one.content)
  if (!part) throw call.refusal('该内容已提交', 'ᠲᠤᠰ ᠠᠭᠤᠯᠭ᠎ᠠ ᠶᠢ ᠨᠢᠭᠡᠨᠲᠡ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ')
  // An arriving translation replaces the whole content, so a text written meanwhile would be lost.
  if (part.translating) throw call.refusal('翻译中，请稍候', 'ᠣᠷᠴᠢᠭᠤᠯᠵᠤ ᠪᠠᠢᠨ᠎ᠠ᠂ ᠲᠦᠷ ᠬᠦᠯᠢᠶᠡᠭᠡᠷᠡᠢ')
  return { post, part }
}

/** Publishing, and what publishers do with their posts. */
export const publish: Area = {
  main(routes, world) {
    const { posts, payments, categories } = world

    // The caller's posts in the language of the call; a post not written in that language is left
    // out. Without a releaseType, 0 is meant.
    const mine = (call: Call) => {
      const language = call.language
      const parts = posts.of(call.user.id).flatMap((post) => {
        const part = post.parts[language]
        return part.content && post.releaseType === (call.number('releaseType') ?? 0) ? [{ post, part, content: part.content }] : []
      })
      return parts.sort((a, b) => b.part.updateTime - a.part.updateTime || b.post.id - a.post.id)
    }
    routes.get('release/releaseinfo/mine', (call) =>
      pageOf(mine(call), call, ({ post, part, content }) => partRecord(call, post, part, content)),
    )
    routes.get('release/releaseinfo/unevaluate', (call) => {
      const peer = call.needNumber('userId')
      const onShelf = mine(call).filter(({ post }) => post.isRelease)
      // Posts that the peer has scored stay in the list and carry 1; a score on either language
      // part counts.
      const scoreStatus = (post: Post) => Number(post.parts.some(({ scores }) => scores.some(({ userId }) => userId === peer)))
      return pageOf(onShelf, call, ({ post, part, content }) => ({
        ...partRecord(call, post, part, content),
        scoreStatus: scoreStatus(post),
      }))
    })

    routes.get('release/release/by/releaseinfo', (call) => {
      const found = posts.withPart(call.needNumber('release_info_id'))
      return found && postRecord(call, found.post)
    })
    routes.get('release/releaseinfo/:id/user', (call) => {
      const found = posts.withPart(call.needNumber('id'))
      const post = ownPost(call, found?.post)
      const { categoryId, id: releaseId } = post
      // ownPost has thrown by now if nothing was found, which is what makes the assertion hold.
      const part = found!.part
      if (!part.content) return { categoryId, releaseId, category: { id: categoryId } }
      return { ...partRecord(call, post, part, part.content, call.number('isNative') === 1), ...ownPart(part) }
    })
    routes.get('release/releaseinfo/titleFile', (call) => {
      const found = posts.withPart(call.needNumber('releaseInfoId'))
      const cover = found && categories.get(found.post.categoryId)?.props.find(({ code }) => code === 'cover')
      // Without a cover field in the category, cover?.id is undefined, matches no property, and
      // the answer is undefined.
      return found?.part.content?.props.find(({ propertyId }) => propertyId === cover?.id)?.value
    })

    routes.post('release/release', (call) => {
      const category = openCategory(call, call.needNumber('categoryId'))
      const regions = browseRegions(call)
      const forms = [call.fields.cnInfo, call.fields.mnInfo].map((form) => (form ?? {}) as PartForm)
      // A part that is to be translated makes the other one, whatever was begun there.
      const sources = forms.filter((form) => form.translationStatus === 1)
      // If only the Chinese form has status 1, it alone is written, even when the Mongolian one
      // has fields too. With no source or two, each form that has fields is written.
      const written = sources.length === 1 ? sources : forms.filter((form) => form.props)
      if (!written.some((form) => form.props)) {
        throw call.refusal(
          '汉文或蒙文内容必须有一个是已提交状态',
          'ᠬᠢᠲᠠᠳ ᠪᠢᠴᠢᠭ ᠡᠰᠡᠪᠡᠯ ᠮᠣᠩᠭᠣᠯ ᠪᠢᠴᠢᠭ ᠦᠨ ᠠᠭᠤᠯᠭ᠎ᠠ ᠶᠢᠨ ᠠᠳᠠᠭ ᠲᠠᠭᠠᠨ ᠨᠢᠭᠡ ᠶᠢ ᠲᠤᠰᠢᠶᠠᠭᠰᠠᠨ ᠪᠠᠢᠬᠤ ᠬᠡᠷᠡᠭᠲᠡᠢ',
        )
      }
      // Positions are kept, with undefined for an unwritten language, because the index is the
      // language. A refusal here comes before anything is stored.
      const contents = forms.map((form) => (written.includes(form) ? contentOf(call, category, form) : undefined))
      const post = posts.add({
        userId: call.user.id,
        categoryId: category.id,
        regions,
        isRelease: call.number('isRelease') === 1 ? 1 : 0,
        contents,
        time: Date.now(),
      })
      // The payment belongs to the part still to be made: a source at index 1 asks for part 0.
      if (sources.length === 1) payments.ask(post, post.parts[(1 - forms.indexOf(sources[0]!)) as Language])
      return postRecord(call, post)
    })

    routes.put('release/releaseinfo/:id', (call) => {
      const { post, part } = partToWrite(call)
      const form = call.fields as PartForm
      // The old content goes along so that unchanged values pass even where the form no longer
      // allows them.
      part.content = contentOf(call, categories.get(post.categoryId)!, form, part.content)
      part.updateTime = Date.now()
      payments.close(part)
      // With the service open, the edited text is sent for translation again, and the other part
      // stays locked until the translation arrives.
      if (part.serviceOpen && form.translationStatus === 1) other(post, part).translating = true
      if (form.translationStatus === 2) part.serviceOpen = false
    })

    routes.put('release/release/:id', (call) => {
      // Ownership is checked before the regions are read, and a refused list leaves the old
      // regions in place.
      ownPost(call, posts.get(call.needNumber('id'))).regions = browseRegions(call)
    })
    routes.post('release/release/:id/release', (call) => {
      ownPost(call, posts.get(call.needNumber('id'))).isRelease = call.needNumber('status') === 1 ? 1 : 0
    })
    routes.delete('release/release/:id', (call) => {
      const post = ownPost(call, posts.get(call.needNumber('id')))
      // The post is only marked with a time here, but the payments of both parts are closed at
      // once.
      post.deleteTime = Date.now()
      post.parts.forEach((part) => payments.close(part))
    })
  },
}
