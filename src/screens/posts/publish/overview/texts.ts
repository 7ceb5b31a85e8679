/*
 * Wording for the overview of one language of a post, taken from the shared dictionary.
 */
import { herdsman } from '@/common/texts/herdsman'

const { chinarelease } = herdsman

export const texts = {
  title: { cn: '汉文发布', mn: chinarelease.releaseManagement.mn },
  edit: chinarelease.editRelease,
  footprints: chinarelease.footManagement,
  evaluations: chinarelease.commentManagement,
}
