import { filesOf } from '@/common/client/files'
import { $api, reported } from '@/common/client/request'

/** The apps that links from outside may open, by the scheme of their own links. */
export const apps = ['lanxi', 'songge'] as const
export type App = (typeof apps)[number]

/** Where the newest installation package of an app lies; nothing while that cannot be told. */
export async function packageAddress(app: App): Promise<string | undefined> {
  const answer = await $api.GET<{ fileId?: number }>(`config/appversion/${app}/last`).catch(reported)
  const fileId = Number(answer?.result?.fileId)
  return (await filesOf([fileId])).get(fileId)?.url
}
