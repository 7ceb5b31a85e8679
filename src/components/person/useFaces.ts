import { shallowReactive, watch } from 'vue'
import { filesOf } from '@/common/client/files'
import { reported } from '@/common/client/request'
import { readPerson } from '@/model/people/persons'
import type { Listed } from './letters'

/** Where a person's picture comes from; nothing for who has none. */
const sourceOf = ({ fileId, userId }: Listed) => (fileId && `file ${fileId}`) || (userId && `account ${userId}`) || undefined

/** The file of a person's picture, 0 for none; nothing when that could not be found out. */
async function pictureOf({ fileId, userId }: Listed) {
  if (fileId || !userId) return fileId ?? 0
  const answer = await readPerson(userId).catch(reported)
  return answer?.code === 0 ? Number(answer.result?.headimage ?? 0) : undefined
}

/** The pictures of people in a long list. Only those in sight are asked for, together, once the list stands still. */
export function useFaces(inSight: () => Listed[]) {
  const faces = shallowReactive(new Map<string, string>())

  async function find(people: Listed[]) {
    const missing = people.filter((one) => sourceOf(one) && !faces.has(sourceOf(one)!))
    const pictures = await Promise.all(missing.map(pictureOf))
    const files = await filesOf(pictures)
    missing.forEach((one, at) => {
      const picture = pictures[at]
      const file = files.get(picture ?? 0)
      if (file || picture === 0) faces.set(sourceOf(one)!, file?.thumbnailUrl || file?.url || '')
    })
  }

  watch(
    inSight,
    (people, _before, whenOver) => {
      const pause = setTimeout(() => void find(people), 200)
      whenOver(() => clearTimeout(pause))
    },
    { immediate: true },
  )
  return (person: Listed) => faces.get(sourceOf(person) ?? '') || '/static/village/headerDefault.png'
}
