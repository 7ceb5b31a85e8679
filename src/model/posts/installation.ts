import { $api, reported } from '@/common/client/request'

/** The apps that links from outside may open, by the scheme of their own links. */
export const apps = ['lanxi', 'songge'] as const
export type App = (typeof apps)[number]

/** Where the newest installation package of an app lies; nothing while that cannot be told. */
export async function readPackageAddress(app: App): Promise<string | undefined> {
  const version = await $api.GET<{ fileId?: number }>(`config/appversion/${app}/last`).catch(reported)
  const fileId = version?.result?.fileId
  return fileId ? (await $api.GET<{ url: string }>(`file/file/${fileId}`).catch(reported))?.result?.url : undefined
}
