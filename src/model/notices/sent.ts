import { changes } from '@/common/client/changes'
import { ending } from '@/common/client/ending'
import { makeNew } from '@/common/client/makeNew'
import { resultAs, rowsAs } from '@/common/client/readAs'
import { $api, type Page } from '@/common/client/request'
import type { Lang } from '@/common/language'
import { readRowWithId } from '@/common/records/readRowWithId'
import { noticeOf, type KeptNotice, type Told } from './notices'
import { flat, sameWords, type Part } from './parts'
import type { Receiver } from './receivers'

/** A notice in the list of the administrator who has sent it. */
export interface SentNotice extends Told {
  receivers: number
  unread: number
}

/** The same notice with everybody who gets it. */
export interface NoticeWithReceivers extends Told {
  receivers: Receiver[]
}

/** A notice as it is written. */
export interface NoticeDraft extends Record<Lang, Part> {
  files: number[]
  receivers: Receiver[]
}

const path = 'notice/notice'

export const readSentNotices = (page = 1, keyword = '', limit = 20) =>
  rowsAs(
    $api.GET<Page<KeptNotice & { countNumber: number; unreadNumber: number }>>(`${path}/send/user`, { keyword, page, limit }),
    (kept): SentNotice => ({ ...noticeOf(kept), receivers: kept.countNumber, unread: kept.unreadNumber }),
  )

export const readSentNotice = (id: number) =>
  resultAs($api.GET<KeptNotice & { noticeReceiveUserEntity?: Receiver[] }>(`${path}/${id}?type=1`), (kept): NoticeWithReceivers => ({
    ...noticeOf(kept),
    receivers: kept.noticeReceiveUserEntity ?? [],
  }))

/** One of those who get a notice. */
export const readReceiver = (notice: number, userId?: number) =>
  resultAs(readSentNotice(notice), ({ receivers }) => receivers.find(({ receiveUserId }) => receiveUserId === userId))

/** As it is sent: the lists travel as texts. */
export const writtenNotice = ({ files, receivers, ...parts }: NoticeDraft) => ({
  ...flat(parts),
  status: 1,
  receiveUserIdList: JSON.stringify(receivers.map(({ receiveUserId }) => receiveUserId)),
  fileIdList: JSON.stringify(files),
})

/** Sends notices, each once: after a lost answer it is looked for among those that were sent. */
export const noticeMaker = () =>
  makeNew<SentNotice, NoticeDraft>({
    make: (draft) => changes('notices', $api.POST<SentNotice>(path, writtenNotice(draft), 'JSON')),
    rows: () => readSentNotices(),
    isMadeFrom: sameWords,
    correct: (notice, draft) => sendAgain(notice, writtenNotice(draft)),
  })

export const sendAgain = ({ id, sender }: Told, written: object) =>
  changes('notices', $api.PUT(`${path}/${id}`, { ...written, sendUserId: sender }, 'JSON'))

export const deleteNotice = (id: number) =>
  changes(
    'notices',
    ending($api.DELETE(`${path}/${id}`), () => readRowWithId(id, (page, limit) => readSentNotices(page, '', limit))),
  )
