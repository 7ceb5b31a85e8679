import { usePage } from '@/common/page/usePage'
import { shareToWeChat } from '@/platform/share'
import { texts } from './texts'

interface Shown {
  href: string
  title: string
  price: string
  picture?: string
}

/** Shares a post to a WeChat friend or on the reader's moments, as a web page. */
export function useSharing(post: () => Shown) {
  const { choose, say } = usePage()

  return async function share() {
    const chosen = await choose([texts.toFriends, texts.toMoments])
    if (chosen === undefined) return
    const { href, title, price, picture = '/static/logo.png' } = post()
    await shareToWeChat(chosen ? 'moments' : 'chat', { href, title, summary: price, picture }).catch(() => say(texts.noWeChat, 2000))
  }
}
