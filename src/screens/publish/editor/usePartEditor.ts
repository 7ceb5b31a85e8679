/*
 * Holds the content of one language of a post while it is edited: field rows, phone and pictures.
 * The Writing passed in says where that content begins and where it goes, so the same editor
 * serves new and existing posts. Loading asks it for the beginning, reads the category and fills
 * the rows; submitting waits for the fields, checks them and hands over the content. A snapshot
 * taken after filling tells whether the user has changed anything, which governs what happens on
 * leaving.
 */
import { computed, ref, shallowRef, watch } from 'vue'
import type { Lang } from '@/common/language'
import { askBeforeLeaving, giveOnLeaving } from '@/common/leaving'
import { say } from '@/common/messages'
import type { ApiResponse } from '@/common/request'
import { useSendingFields } from '@/common/sendingFields'
import type { Bilingual } from '@/common/texts/dictionary'
import { useRecord } from '@/common/useRecord'
import { useSending } from '@/common/useSending'
import { classesOf, readCategory, type CategoryClass } from '@/model/marketCategories'
import { missingRow, rowsOf, valuesOf, type FilledValue, type PropRow } from '@/model/props'
import type { PartContent } from '@/model/release'
import { useUserinfoStore } from '@/store/userinfoStore'
import { fillIn, texts } from './texts'

/** What the editor begins with: the post's category, and what was written before. */
export interface Beginning {
  categoryId: number
  props?: Partial<FilledValue>[]
  phone?: string
  images?: number[]
}

/** What the content is written for: a new post, or one that is already there. */
export interface Writing {
  /**
   * An answer without a result stops the loading and is passed on as the record's answer.
   */
  begin(): Promise<ApiResponse<Beginning>>
  /** Takes the complete content to where it belongs, and leaves once `done`. */
  save(content: PartContent): Promise<ApiResponse>
  /**
   * Called with the content marked as submitted.
   */
  done(content: PartContent): void
  /** The page below keeps what is unfinished. */
  keepsUnfinished?: boolean
  /** A category without fields will do. */
  needsNoFields?: boolean
  texts: Record<'phoneWrong' | 'noFields', Bilingual>
}

/** An answer that has already been said. */
const said = { code: -1, msg: '' }

/** The content of one language of a post while it is written. */
export function usePartEditor(lang: Lang, writing: Writing) {
  const rows = ref<PropRow[]>([])
  const phone = ref('')
  const images = ref<number[]>([])
  const classes = shallowRef<CategoryClass[]>()
  const fields = useSendingFields()
  const { sending, send } = useSending()

  const content = (submitted: boolean): PartContent => ({
    props: valuesOf(rows.value),
    phone: phone.value.trim(),
    images: images.value,
    submitted,
  })
  // Always serialised as unsubmitted, so that two snapshots differ only by what was entered.
  const written = () => JSON.stringify(content(false))
  let begun = written()
  let finished = false
  // Once finished, nothing counts as changed, or leaving after a successful submission would raise
  // the question again.
  const changed = () => !finished && written() !== begun

  // Kept outside the record because the watcher needs it with the category; it is set before the
  // category is requested.
  let beginning: Beginning | undefined
  const { record: category, state, load } = useRecord(async () => {
    const { result, ...answer } = await writing.begin()
    beginning = result
    return result ? readCategory(result.categoryId) : answer
  })

  watch(category, (found) => {
    if (!found || !beginning) return
    // Earlier values are merged into the category's present fields.
    rows.value = rowsOf(found.props ?? [], beginning.props)
    // An earlier phone wins, then the user's own mobile.
    phone.value = beginning.phone || useUserinfoStore().userInfo.mobile || ''
    images.value = beginning.images ?? []
    // Taken after the filling, so that prefilled values don't count as changes.
    begun = written()
    if (!rows.value.length) say(writing.texts.noFields, 2000)
    // Not awaited: the rows can be filled in while the classes are still on their way.
    void findClasses(found.industryId)
  })

  async function findClasses(industryId: number) {
    // A rejected request becomes undefined and ends quietly below.
    const answer = await classesOf(industryId).catch(() => undefined)
    classes.value = answer?.result
    // Messages about the classes exist in Chinese only, so the Mongolian editor stays silent.
    if (lang === 'mn' || !answer) return
    if (answer.code !== 0) say(`获取分类列表失败!${answer.msg}`, 2000)
    else if (!answer.result?.length) say('所选行业暂无分类!')
  }
  // Undefined until both the category and its classes are there.
  const categoryClass = computed(() => classes.value?.find(({ id }) => id === category.value?.classesId))

  // Returns the first complaint, in the order category, phone, fields; undefined means that the
  // content is complete.
  function whatIsWrong() {
    if (!category.value || !(rows.value.length || writing.needsNoFields)) return texts.chooseCategory
    // Eleven digits: a 1, then 3 to 9, then nine more. A number beginning with 12 fails.
    if (!/^1[3-9]\d{9}$/.test(phone.value.trim())) return writing.texts.phoneWrong
    const missing = missingRow(rows.value)
    return missing && fillIn(missing.nameCn)
  }

  async function save() {
    // The fields may still be sending something; the content is complete only when they are ready.
    if (!(await fields.ready())) return said
    const wrong = whatIsWrong()
    if (wrong) say(wrong, 2000)
    // A complaint has been shown already, so the answer carries an empty message and a code other
    // than 0.
    return wrong ? said : writing.save(content(true))
  }
  const submit = () =>
    send(save, {
      done() {
        // Must come before done, which leaves the page.
        finished = true
        writing.done(content(true))
      },
    })

  // Unsent fields hold the user back in any case; changes do so only when the page below won't
  // keep them.
  askBeforeLeaving(() => fields.unsent() || (changed() && !writing.keepsUnfinished))
  // Handed over as unsubmitted, and only if something was changed.
  giveOnLeaving(() => (writing.keepsUnfinished && changed() ? content(false) : undefined))
  void load()

  return { rows, phone, images, category, categoryClass, state, load, sending, submit }
}
