/*
 * Looks up the package address against a local server that holds one uploaded file, without
 * signing in.
 */
import { expect, it } from 'vitest'
import { $url } from '@/common/config'
import { serve } from '../../../server/serve'
import { readPackageAddress } from './installation'

it('tells also who has never signed in where the app is had', async () => {
  const running = await serve()
  // Set after `serve`, since the address is known only then.
  $url.url_config = `${running.url}/api/`
  const { files, newestApp } = running.local.world
  newestApp.fileId = files.upload('app', 'lanxi.apk', 'application/octet-stream', new Uint8Array(1)).id
  expect(await readPackageAddress('lanxi')).toMatch(/lanxi|apk/)
  await running.close()
})
