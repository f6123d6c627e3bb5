/*
 * Keeps issued policies and uploaded pictures in two maps, so both are gone when the process ends.
 * A policy is handed out first, the upload form is compared with it, and the stored picture is
 * then served under its key.
 */
import { randomUUID } from 'node:crypto'
import type { Hono } from 'hono'
import type { UploadPolicy } from '../src/api/user'
import { answer } from './envelope'

const PHOTO = /^image\/(jpeg|png|webp|gif)$/

/** The object storage: takes pictures by the policies that the service issues, and serves them again. */
export function addBucket(app: Hono) {
  const policies = new Map<string, UploadPolicy>()
  const pictures = new Map<string, File>()

  app.post('/z7z8/file/getPolicy', context => {
    const policy: UploadPolicy = { policy: randomUUID(), accessid: 'sandbox', signature: randomUUID() }
    policies.set(policy.policy, policy)
    return answer(context, policy)
  })

  app.post('/bucket', async context => {
    const { key, policy, OSSAccessKeyId, Signature, file } = await context.req.parseBody()
    const issued = policies.get(String(policy))
    if (issued?.accessid !== OSSAccessKeyId || issued?.signature !== Signature) return context.text('AccessDenied', 403)
    // A text field or a missing file is no object and has no type to test, so that check comes
    // first. The pattern is anchored: image/png passes, image/svg+xml gets a 400.
    if (typeof file !== 'object' || !PHOTO.test(file.type)) return context.text('InvalidArgument', 400)
    pictures.set(String(key), file)
    return context.body(null, 200)
  })

  app.get('/Uploads_front/*', async context => {
    // Keys have no leading slash: /Uploads_front/a.png is looked up as Uploads_front/a.png.
    const picture = pictures.get(context.req.path.slice(1))
    if (!picture) return context.notFound()
    return context.body(await picture.arrayBuffer(), 200, { 'content-type': picture.type })
  })
}
