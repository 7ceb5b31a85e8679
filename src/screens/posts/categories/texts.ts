/*
 * Wording for choosing a category, with Mongolian from the dictionary.
 */
import { herdsman } from '@/common/texts/herdsman'

export const texts = {
  chooseCategory: { cn: '选择分类', mn: herdsman.editrelease.plaseSelectClass.mn },
}
