import { changes } from '@/common/client/changes'
import { lookup } from '@/common/client/lookup'
import { $api, type ApiResponse, type Page } from '@/common/client/request'
import { sameId } from '@/common/client/sameId'

/** A buying point of the purchasing platform. */
export interface BuyingPoint {
  id: number
  name: string
  /** A file; 0 for none */
  icon?: number
  introduction?: string
  phone?: string
  address?: string
  /** Whom one writes to */
  createUid: number
  score?: number
}

export const readBuyingPoints = () => $api.GET<Page<BuyingPoint>>('songge/songge', { page: 1, limit: 999 })

export const readBuyingPoint = (id: number) => $api.GET<BuyingPoint>(`songge/songge/${id}`)

/** For templates, see `lookup`. */
export const buyingPointOf = lookup<BuyingPoint>(readBuyingPoint)

/** A buying point as its user sees it among others. */
export interface KnownPoint extends BuyingPoint {
  /** The mark by which it is a favourite of his, if it is one */
  userSonggeId?: number
}

/** All buying points, the user's favourites first. */
export async function readKnownPoints(): Promise<ApiResponse<KnownPoint[]>> {
  const [all, marked] = await Promise.all([
    readBuyingPoints(),
    $api.GET<Page<{ id: number; userSonggeId: number }>>('songge/songge/usersongge/user/', { limit: 999 }),
  ])
  if (all.code !== 0 || marked.code !== 0) return { ...(all.code === 0 ? marked : all), result: undefined }
  const points = (all.result?.list ?? []).map((point) => ({
    ...point,
    userSonggeId: marked.result?.list?.find(({ id }) => sameId(id, point.id))?.userSonggeId,
  }))
  return { ...all, result: points.sort((one, other) => Number(Boolean(other.userSonggeId)) - Number(Boolean(one.userSonggeId))) }
}

export const markFavourite = (songgeId: number) => changes('buyingPoints', $api.POST('songge/usersongge/', { songgeId }, 'JSON'))

export const unmarkFavourite = (userSonggeId: number) => changes('buyingPoints', $api.DELETE(`songge/usersongge/${userSonggeId}`))
