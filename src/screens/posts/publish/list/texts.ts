/*
 * Titles the list of own posts and words the offer to verify first.
 */
import { herdsman } from '@/common/texts/herdsman'
import { words } from '@/common/texts/words'

export const texts = {
  title: { cn: '我的发布', mn: herdsman.herdsmanPostMn.postListTitle.mn },
  newPost: words.post,
  verifyFirst: words.isItCertifiedNow,
  verify: words.certificationNow,
  later: words.talkLater,
}
