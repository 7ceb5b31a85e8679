// #ifdef H5
import { askLocal } from './browser/local'
// #endif

/** A web page, or a picture alone. */
type Shared = { href: string; title: string; summary: string; picture: string } | { picture: string }

/** Shares into a WeChat chat or on the user's moments. Rejects when WeChat is missing. */
export async function shareToWeChat(to: 'chat' | 'moments', what: Shared): Promise<void> {
  // #ifdef H5
  await askLocal('share', { to, ...what })
  // #endif
  // #ifdef APP-PLUS
  const { picture, ...page } = what
  await uni.share({
    provider: 'weixin',
    scene: to === 'chat' ? 'WXSceneSession' : 'WXSceneTimeline',
    type: 'href' in what ? 0 : 2,
    imageUrl: picture,
    ...page,
  })
  // #endif
}
