/*
 * The menu rows on a user's own page, each with a text, an icon and the route it opens.
 */
import type { Route } from '@/common/page/route'
import type { Bilingual } from '@/common/texts/dictionary'
import { texts } from './texts'

/**
 * The common beginning of the routes below; changing it moves them all.
 */
export const own = '/pages/herdsman/cn/my'

/**
 * The value is optional, and none of the rows below sets it; a screen can add one to a copy.
 */
export interface Row {
  text: Bilingual
  icon: string
  route: Route
  value?: string | number
}

/** What everybody has of his own. */
export const rows = {
  role: { text: texts.roles, icon: 'role', route: `${own}/myRole/myRole` },
  diary: { text: texts.diary, icon: 'node', route: `${own}/myDiary/myDiary` },
  qualifications: { text: texts.qualifications, icon: 'qualification', route: `${own}/myQualifications/myQualifications` },
  introduction: { text: texts.introduction, icon: 'introduction', route: `${own}/myIntroduction/myIntroduction` },
  address: { text: texts.address, icon: 'address', route: `${own}/address/address` },
} satisfies Record<string, Row>
