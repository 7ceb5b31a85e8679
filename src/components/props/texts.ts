/*
 * The prompt to choose, its Mongolian borrowed from the herdsman texts.
 */
import { herdsman } from '@/common/texts/herdsman'

export const texts = {
  choose: { cn: '请选择', mn: herdsman.editrelease.pleaseEnterTheContent.mn },
}
