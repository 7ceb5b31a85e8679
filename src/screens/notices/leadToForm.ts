import { openInstead } from '@/common/page/pages'
import type { Route } from '@/common/page/route'

const forms = {
  notice: { add: '/pages/villageAdmin/cn/home/noticeAdd', change: '/pages/villageAdmin/cn/home/noticeModify' },
  announcement: { add: '/pages/villageAdmin/cn/home/publicAdd', change: '/pages/villageAdmin/cn/home/publicModify' },
} satisfies Record<string, Record<string, Route>>

export type FormKind = keyof typeof forms

/** For a page that a form has opened, when the form is gone since the app has started anew. */
export const leadToForm = (kind: FormKind, id?: number) => void openInstead(forms[kind][id ? 'change' : 'add'], { id })
