/*
 * Acts as a storage bucket with signed uploads. The app first fetches a policy that expires after
 * a minute, then posts it back with its signature and the file. Accepted files stay in memory and
 * are served under their key. The desk can list them and have the next upload refused.
 */
import { createHmac, randomBytes } from 'node:crypto'
import type { Hono } from 'hono'
import type { UploadPolicy } from '../../src/api/user'
import type { Desk } from '../desk/desk'
import { answer } from './envelope'

const FOLDER = 'Uploads_front/'
const LARGEST = 10 * 1024 * 1024
const LASTS = 60_000

export function addBucket(app: Hono, desk: Desk) {
  const accessid = 'sandbox-bucket'
  // Made anew at each start, so policies signed before a restart no longer pass.
  const secret = randomBytes(20)
  const sign = (policy: string) => createHmac('sha1', secret).update(policy).digest('base64')
  const files = new Map<string, Blob>()
  let refuseNext = false

  app.post('/z7z8/file/getPolicy', context => {
    const expiration = new Date(Date.now() + LASTS).toISOString()
    const conditions = [
      ['starts-with', '$key', FOLDER],
      ['content-length-range', 0, LARGEST],
    ]
    const policy = Buffer.from(JSON.stringify({ expiration, conditions })).toString('base64')
    return answer(context, { policy, accessid, signature: sign(policy) } satisfies UploadPolicy)
  })

  app.post('/bucket', async context => {
    const { key, policy, OSSAccessKeyId, Signature, file } = await context.req.parseBody()
    if (refuseNext) {
      // Reset before answering, so just one upload is refused.
      refuseNext = false
      return context.text('ServiceUnavailable', 503)
    }
    // The signature is checked before the policy is parsed, so JSON.parse below only meets text
    // that was signed here.
    const signed = OSSAccessKeyId === accessid && Signature === sign(String(policy))
    if (!signed || typeof key !== 'string') return context.text('AccessDenied', 403)
    // Only the expiration is read from the policy; folder and size are checked against the same
    // constants it was built from.
    const { expiration } = JSON.parse(Buffer.from(String(policy), 'base64').toString())
    if (Date.now() > Date.parse(expiration) || !key.startsWith(FOLDER)) return context.text('AccessDenied', 403)
    // A missing file or a plain text field is not an object, and gets the same answer as a file
    // above 10 MiB.
    if (typeof file !== 'object' || file.size > LARGEST) return context.text('EntityTooLarge', 400)
    // A second upload with the same key replaces the first.
    files.set(key, file)
    return context.text('OK')
  })

  app.get(`/${FOLDER}*`, async context => {
    // Keys have no leading slash: '/Uploads_front/a.png' is stored as 'Uploads_front/a.png'.
    const file = files.get(context.req.path.slice(1))
    if (!file) return context.notFound()
    // an uploaded file could be a web page: sent like this, browsers show it as a picture or not at all
    return context.body(await file.arrayBuffer(), 200, { 'content-type': 'application/octet-stream' })
  })

  desk.addPanel('bucket', {
    title: '上传的图片',
    state: () => [...files].map(([key, { size }]) => ({ key, size })),
    switches: {
      refuse: {
        label: '拒收下一张',
        run() {
          refuseNext = true
        },
      },
    },
  })
}
