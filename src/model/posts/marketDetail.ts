import { shallowRef } from 'vue'
import { changes } from '@/common/client/changes'
import { $api, existing, noSuchRecord, reported, type Page } from '@/common/client/request'
import { languageNumber, useLang, type Lang } from '@/common/language'
import type { Person } from '../people/persons'
import { idsIn } from '../props'
import { publishedCards, type FilledProp } from './marketCards'
import { releaseType, usePostList, withCards } from './marketPosts'
import { readRelease } from './ownPosts'

/** One language of a post, as its readers get it. */
export interface PostPart {
  id: number
  userId: number
  /** 0: taken off the shelf */
  isRelease: number
  props: FilledProp[]
  images: { fileId: number }[]
  pageviews: number
  createTime: number
  updateTime: number
  /** There when the reader collected the post */
  collectId?: number
  /** Where somebody without the app reads it */
  shareUrl?: string
}

/** Whose post it is. */
export type Publisher = Person

/** A post to read; its author looks at it on a road of his own. */
export const readPost = (id: number, lang: Lang, isOwn: boolean) =>
  isOwn
    ? $api.GET<PostPart>(`release/releaseinfo/${id}/user`, { language: languageNumber(lang), isNative: 0 })
    : $api.GET<PostPart>(`release/releaseinfo/${id}`)

export const readContactPhone = (id: number) => $api.GET<{ phone: string }>(`release/releaseinfo/${id}/phone`)

/** Notes that the reader called or wrote to the publisher. Nobody waits for the answer. */
export const noteContact = (id: number) => void $api.POST('release/releaseuser', { releaseInfoId: id }, 'JSON').catch(reported)

/** The ids of both languages of a post, by the id of one. */
export const readTwins = (id: number) =>
  $api.GET<{ releaseInfoCnId?: number; releaseInfoMnId?: number }>(`release/releaseinfo/${id}/release`)

/** Lets a post go that no longer exists: it is only known by its part. */
export const dropGone = (partId: number) => changes('collection', $api.DELETE(`release/usercollect?releaseInfoId=${partId}`))

/** The star that was turned last: the parts of its post, and whether it is on */
export const starred = shallowRef<{ parts: (number | undefined)[]; on: boolean; turn: number }>()
let turns = 0

/** Keeps a post for later, or lets it go. That concerns the whole post, not one of its languages. */
export async function collect(id: number, on: boolean) {
  const { result: post, ...answer } = await existing(readRelease(id))
  if (!post) return answer.code === noSuchRecord && !on ? dropGone(id) : answer
  const path = `release/usercollect?releaseId=${post.id}`
  const star = { parts: [post.releaseInfoCnId, post.releaseInfoMnId], on, turn: ++turns }
  const told = await changes('collection', on ? $api.POST(path) : $api.DELETE(path))
  // The answer to an earlier turn may come later.
  const isOld = starred.value?.parts.includes(id) && starred.value.turn > star.turn
  if (told.code === 0 && !isOld) starred.value = star
  return told
}

export const readPublisher = (userId: number) => $api.GET<Publisher>(`user/user/${userId}`)

/** Where a publisher lives; empty when his region is not known. */
export function addressOf({ regionName, regionNameMn, address, addressMn }: Publisher, lang: Lang): string {
  const [region, more] = lang === 'cn' ? [regionName, address] : [regionNameMn, addressMn]
  return region ? [region, more].filter(Boolean).join(lang === 'cn' ? '' : ' ') : ''
}

/** What a user offers and wants, in one language. The server gives all of it at once. */
export function usePostsOf(userId: number) {
  const { lang } = useLang()
  return usePostList(async () => {
    const data = { language: languageNumber(lang), releaseType, userId }
    const answer = await $api.GET<Page<PostPart>>('release/releaseinfo/user', data)
    const cards = withCards(answer, (post) => publishedCards(post, lang))
    return cards.result ? { ...cards, result: { ...cards.result, totalPage: 1 } } : cards
  })
}

/** The file ids in a field of pictures, which holds one or a list of them. */
export const pictureIds = ({ value }: FilledProp) => idsIn(String(value ?? ''))
