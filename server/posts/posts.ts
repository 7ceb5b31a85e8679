import type { Payment } from './payments'

/** 0 Chinese, 1 Mongolian */
export type Language = 0 | 1

export interface Value {
  propertyId: number
  /** An option's id, a file's id, a JSON text of several of them, or text */
  value: string | number
}

/** What the publisher wrote in one language. */
export interface Content {
  props: Value[]
  phone: string
  /** File ids */
  images: number[]
}

interface Reply {
  createUid: number
  context: string
  createdTime: number
}

/** What an evaluator wrote at one time, and the talk about it. */
export interface Entry {
  id: number
  context: string
  createdTime: number
  /** File ids */
  images: number[]
  replies: Reply[]
}

export interface Score {
  id: number
  userId: number
  /** 1 to 5 */
  score: number
  createdTime: number
  /** None when only the hearts were given */
  entries: Entry[]
}

/** What became of the goods since they were offered. */
export interface Footprint {
  id: number
  contentCn: string
  contentMn: string
  createTime: number
  /** File ids */
  images: number[]
}

/** One language of a post. It has its record, and its id, also before anything is written in it. */
export interface Part {
  id: number
  language: Language
  content?: Content
  /** A translation into this part is under way. */
  translating: boolean
  /** Changes of this part may be translated into the other one. */
  serviceOpen: boolean
  /** For the translation into this part */
  payment?: Payment
  pageviews: number
  createTime: number
  updateTime: number
  scores: Score[]
  /** The newest first */
  footprints: Footprint[]
}

export interface Post {
  id: number
  userId: number
  categoryId: number
  /** Ids of the regions where it may be seen */
  regions: number[]
  releaseType: number
  /** 1 on the shelf */
  isRelease: 0 | 1
  parts: [Part, Part]
  /** Who collected it, with the id of each favourite */
  collectors: Map<number, number>
  deleteTime?: number
}

type NewPost = Pick<Post, 'userId' | 'categoryId' | 'regions' | 'isRelease'> & {
  contents: (Content | undefined)[]
  time: number
}

export class Posts {
  /** Deleted ones stay for those who collected them. */
  readonly list: Post[] = []

  constructor(private readonly nextId: () => number) {}

  /** Posts and their parts never share an id: one request names either. */
  add({ contents, time, ...given }: NewPost): Post {
    const part = (language: Language): Part => ({
      id: this.nextId(),
      language,
      content: contents[language],
      translating: false,
      serviceOpen: false,
      pageviews: 0,
      createTime: time,
      updateTime: time,
      scores: [],
      footprints: [],
    })
    const post: Post = {
      id: this.nextId(),
      releaseType: 0,
      parts: [part(0), part(1)],
      collectors: new Map(),
      ...given,
    }
    this.list.push(post)
    return post
  }

  get(id: number): Post | undefined {
    return this.list.find((post) => post.id === id && !post.deleteTime)
  }

  withPart(id: number): { post: Post; part: Part } | undefined {
    for (const post of this.list) {
      const part = post.parts.find((one) => one.id === id)
      if (part) return post.deleteTime ? undefined : { post, part }
    }
  }

  of(userId: number): Post[] {
    return this.list.filter((post) => post.userId === userId && !post.deleteTime)
  }

  /** What everybody may see, in one language. */
  onShelf(language: Language): { post: Post; part: Part; content: Content }[] {
    return this.list.flatMap((post) => {
      const part = post.parts[language]
      return post.isRelease && !post.deleteTime && part.content ? [{ post, part, content: part.content }] : []
    })
  }
}

/** 1 changes may be translated, 2 a translation is under way, 3 a translation may be bought. */
export function translationServiceStatus(part: Part): 1 | 2 | 3 | undefined {
  if (part.translating) return 2
  if (!part.content) return 3
  return part.serviceOpen ? 1 : undefined
}

export const average = (scores: Score[]): number =>
  scores.length ? Math.round((scores.reduce((sum, { score }) => sum + score, 0) / scores.length) * 10) / 10 : 0
