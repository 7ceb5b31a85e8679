import { $api } from '@/common/client/request'

/** What the user himself has said of a post, by the id of one language; nothing while he has not. */
export const readOwnEvaluation = (releaseInfoId: number) =>
  $api.GET<object>('release/releasescore/release', { release_info_id: releaseInfoId })
