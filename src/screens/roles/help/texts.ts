/*
 * The title for the list of posts in the helper's role.
 */
import { herdsman } from '@/common/texts/herdsman'

export const texts = {
  posts: { cn: '我的发布', mn: herdsman.herdsmanPostMn.postListTitle.mn },
}
