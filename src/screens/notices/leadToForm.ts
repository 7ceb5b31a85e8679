import { systemLanguage } from '@/common/language'
import type { Route } from '@/common/page/route'
import { inLanguage, routeTo } from '@/common/page/routes'

const forms = {
  notice: { add: '/pages/villageAdmin/cn/home/noticeAdd', change: '/pages/villageAdmin/cn/home/noticeModify' },
  announcement: { add: '/pages/villageAdmin/cn/home/publicAdd', change: '/pages/villageAdmin/cn/home/publicModify' },
} satisfies Record<string, Record<string, Route>>

export type FormKind = keyof typeof forms

/** For a page that a form has opened, when the form is gone since the app has started anew: it takes the page's place. */
export const leadToForm = (kind: FormKind, id?: number) =>
  void uni.redirectTo({ url: routeTo(inLanguage(forms[kind][id ? 'change' : 'add'], systemLanguage.value), { id }) })
