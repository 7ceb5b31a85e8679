/*
 * Answers a GET under /files/ with the bytes kept under that name, or with 404 when the name is
 * unknown or nothing can be read.
 */
import { Hono } from 'hono'
import type { World } from '../world'

/** Serves the stored files. What people uploaded is shown, never run. */
export function storedFiles(world: World): Hono {
  return new Hono().get('/*', async (context) => {
    // "/files/image/7.png" looks up "image/7.png".
    const file = world.files.named(decodeURIComponent(context.req.path.replace(/^\/files\//, '')))
    const bytes = file && (await world.files.read(file))
    if (!bytes) return context.notFound()
    return context.body(bytes, 200, {
      'content-type': file.type || 'application/octet-stream',
      'content-security-policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
      'x-content-type-options': 'nosniff',
    })
  })
}
