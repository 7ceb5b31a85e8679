import { serverNow } from '@/common/client/serverTime'
import { $util, format } from '@/common/util'
import { author, type MsgItem, type UserId } from './records'

/** A message of the user's own, ready for `WEBSOCKET_SEND`. Its random id stays the same however often it has to be sent. */
export const ownMessage = (toUserId: UserId, more: Pick<MsgItem, 'type' | 'message' | 'fileId' | 'url' | 'duration'>): MsgItem => ({
  uid: author.user,
  createTime: format(new Date(serverNow()), 'yyyy-MM-dd hh:mm:ss'),
  clientMessageId: $util.getRandomID(16),
  toUserId,
  toRanchId: 0,
  ...more,
})
