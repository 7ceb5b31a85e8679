import { changes } from '@/common/client/changes'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import { sameText } from '@/common/client/sameText'
import { languageNumber, type Lang } from '@/common/language'
import { releaseType } from './marketPosts'
import { readRelease, shelve } from './ownPosts'
import { partForm, readOwnPart, savePart, toTranslate, type PartContent, type Release, type ReleaseInfo } from './release'

/** A post while it is put together. A language may hold content that nobody has submitted yet. */
export interface Draft {
  categoryId: number
  cnInfo?: PartContent
  mnInfo?: PartContent
  /** Ids of the regions where it may be seen */
  regions: number[]
  isShelves: boolean
}

/** One language is to be translated into the other where that has not been submitted. */
function formOf(own?: PartContent, other?: PartContent) {
  const translationStatus = other?.submitted ? toTranslate.no : toTranslate.yes
  return own ? partForm(own, translationStatus) : { translationStatus }
}

export const createPost = ({ categoryId, cnInfo, mnInfo, regions, isShelves }: Draft) => {
  const form = {
    categoryId,
    isRelease: isShelves ? 1 : 0,
    cnInfo: formOf(cnInfo, mnInfo),
    mnInfo: formOf(mnInfo, cnInfo),
    regions,
    longitude: 0,
    latitude: 0,
    releaseType,
  }
  return changes('posts', $api.POST<Release>('release/release', form, 'JSON'))
}

export const saveRegions = (id: number, regions: number[]) => changes('posts', $api.PUT(`release/release/${id}`, { regions }, 'JSON'))

/** Brings a post to what its draft says in the fields that are `unclear`: of these the server may hold something else. */
export async function changePost(post: Release, draft: Draft, unclear: Set<string>): Promise<ApiResponse<Release>> {
  const write =
    (name: 'cnInfo' | 'mnInfo', { id }: ReleaseInfo = {}) =>
    async () => {
      const content = draft[name]
      if (!content?.submitted) return undefined
      // After a lost answer it may have been written.
      const own = id ? await readOwnPart(id, name === 'cnInfo' ? 'cn' : 'mn') : undefined
      if (own && own.code !== 0) return own
      if (id && own?.result?.id) return savePart(id, partForm(content, toTranslate.no))
      // A language that is missing is written by the id of the post.
      return savePart(post.id, partForm(content))
    }
  const steps = {
    cnInfo: write('cnInfo', post.releaseInfoCn),
    mnInfo: write('mnInfo', post.releaseInfoMn),
    regions: () => saveRegions(post.id, draft.regions),
    isShelves: () => shelve(post.id, draft.isShelves),
  }
  for (const [name, save] of Object.entries(steps)) {
    if (!unclear.has(name)) continue
    const answer = await save()
    if (answer && answer.code !== 0) return { ...answer, result: undefined }
    unclear.delete(name)
  }
  return { code: 0, msg: '', result: post }
}

/** Not every category has fields, so their values alone say too little. */
export const says = ({ category, props = [], images = [] }: ReleaseInfo, categoryId: number, content: PartContent) =>
  category?.id === categoryId &&
  images.map(({ fileId }) => fileId).join() === content.images.join() &&
  content.props.every(({ propertyId, value }) => props.some((own) => own.propertyId === propertyId && sameText(own.value, value)))

const langOf = ({ cnInfo }: Draft): Lang => (cnInfo?.submitted ? 'cn' : 'mn')

/** The user's newest posts, by their parts in the draft's language */
export const readNewestOwn = (draft: Draft) => {
  const query = { page: 1, limit: 20, language: languageNumber(langOf(draft)), releaseType }
  return $api.GET<Page<{ id: number }>>('release/releaseinfo/mine', query)
}

/** Looks for the post of a request that was never answered, so that it is not made a second time. */
export async function readCreated(draft: Draft, isNew: (part: { id: number }) => boolean): Promise<ApiResponse<Release | undefined>> {
  const lang = langOf(draft)
  const { result: mine, ...answer } = await readNewestOwn(draft)
  for (const { id } of mine?.list ?? []) {
    if (!isNew({ id })) continue
    const part = await readOwnPart(id, lang)
    if (part.code !== 0) return { ...part, result: undefined }
    if (part.result && says(part.result, draft.categoryId, draft[`${lang}Info`]!)) return readRelease(id)
  }
  return answer
}
