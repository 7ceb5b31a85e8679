import { computed, ref, shallowRef, watch } from 'vue'
import { noAnswer, type ApiResponse } from '@/common/client/request'
import { useForm } from '@/common/forms/useForm'
import { isMobile, plain } from '@/common/number'
import { useGiving } from '@/common/page/leaving'
import { usePage } from '@/common/page/usePage'
import { useRecord } from '@/common/records/useRecord'
import type { Bilingual } from '@/common/texts/dictionary'
import { fillBoth } from '@/common/texts/fill'
import { readClasses, readCategory, type Category, type CategoryClass } from '@/model/posts/marketCategories'
import type { PartContent } from '@/model/posts/release'
import { rowsOf, valuesOf, type FilledValue, type PropRow } from '@/model/props'
import { useUserinfoStore } from '@/store/userinfoStore'
import { texts } from './texts'

/** What the editor begins with: the post's category, and what was written before. */
interface Beginning {
  categoryId: number
  props?: Partial<FilledValue>[]
  phone?: string
  images?: number[]
}

/** What the content is written for: a new post, or one that is already there. */
export interface Writing {
  begin(): Promise<ApiResponse<Beginning>>
  /** Takes the complete content to where it belongs, and leaves once `done`. Nothing when the user thought better of it. */
  save(content: PartContent): Promise<ApiResponse | undefined>
  done(content: PartContent): void
  /** How many pages the way back leads; one unless told. */
  backPages?: number
  /** The page below keeps what is unfinished. */
  keepsUnfinished?: boolean
  /** A category without fields will do. */
  needsNoFields?: boolean
  /** Readers see it already: without a class that lists its category it has no fields. */
  published?: boolean
  texts: Record<'phoneWrong' | 'noFields' | 'classesRefused' | 'noClasses', Bilingual>
}

/** An answer that has already been said. */
const said = { code: noAnswer, msg: '' }

/** The content of one language of a post while it is written. */
export function usePartEditor(writing: Writing) {
  const { say } = usePage()
  const rows = ref<PropRow[]>([])
  const phone = ref('')
  const images = ref<number[]>([])
  /** The class that lists the category: `null` when none does any more, nothing while that is not known. */
  const categoryClass = shallowRef<CategoryClass | null>()

  const content = (submitted: boolean): PartContent => ({
    props: valuesOf(rows.value),
    phone: plain(phone.value),
    images: images.value,
    submitted,
  })
  const phoneWrong = computed(() => !isMobile(phone.value) && writing.texts.phoneWrong)

  const { sending, submit, begin, changed } = useForm({
    written: () => content(false),
    wrong: () => !(category.value && (rows.value.length || writing.needsNoFields)) && texts.chooseCategory,
    send: () => writing.save(content(true)),
    done: () => writing.done(content(true)),
    repeatable: true,
    backPages: writing.backPages,
    keptBelow: writing.keepsUnfinished,
  })

  let beginning: Beginning | undefined
  const {
    record: category,
    state,
    load,
  } = useRecord(async (): ReturnType<typeof readCategory> => {
    const { result, ...refusal } = await writing.begin()
    beginning = result
    if (!result) return refusal
    const answer = await readCategory(result.categoryId)
    const found = answer.result && findClass(answer.result)
    if (!writing.published || !answer.result) return answer
    await found
    if (categoryClass.value === undefined) return said
    return categoryClass.value ? answer : { ...answer, result: { ...answer.result, props: [] } }
  })

  async function findClass({ id, industryId, classesId }: Category) {
    categoryClass.value = undefined
    const answer = await readClasses(industryId).catch(() => undefined)
    if (answer && answer.code !== 0) say(fillBoth(writing.texts.classesRefused, answer.msg), 2000)
    if (answer?.code !== 0) return
    if (!answer.result?.length) say(writing.texts.noClasses)
    const isIn = (one: CategoryClass) => one.id === classesId && one.categories.some((category) => category.id === id)
    categoryClass.value = answer.result?.find(isIn) ?? null
  }

  watch(category, (found) => {
    if (!found || !beginning) return
    const filled = rowsOf(found.props ?? [], beginning.props)
    rows.value = writing.published ? filled.map((row) => ({ ...row, published: row.value })) : filled
    phone.value = beginning.phone || useUserinfoStore().userInfo.mobile || ''
    images.value = beginning.images ?? []
    begin()
    if (!rows.value.length && categoryClass.value !== null) say(writing.texts.noFields, 2000)
  })

  const give = useGiving<PartContent>()
  let isGiven = false
  function keep() {
    isGiven ||= changed()
    if (isGiven) give(content(false))
  }
  if (writing.keepsUnfinished) watch([rows, phone, images], keep, { deep: true })

  return { rows, phone, phoneWrong, images, category, categoryClass, state, load, sending, submit }
}
