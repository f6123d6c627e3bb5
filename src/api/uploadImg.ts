import { settings } from '@/constants/settings'
import { getDateFormat } from '@/utils/dates'
import { generateUuidV4 } from '@/utils/uuid'
import { dataOf, messageOf } from './answer'
import { getPolicy } from './user'

const FAILED = '图片上传失败'
const TIMEOUT = 60_000

/** The random part is for two pictures of the same millisecond. A "blob:" address has no file ending. */
function newKey(localAddress: string, type: string) {
  const end = localAddress.startsWith('blob:')
    ? type.replace(/^image\/(\w+).*/, '.$1')
    : localAddress.slice(localAddress.lastIndexOf('/') + 1).slice(-8)
  const file = `${Date.now()}${generateUuidV4().slice(0, 8)}${end}`.replace(/[^\w.]|_/g, '-')
  return `Uploads_front/carwash/${getDateFormat(0, 'YMD')}/${file}`
}

/** Returns the picture's key in the operator's bucket. Throws a text for the driver. */
export async function uploadImg(localAddress: string) {
  const policy = await dataOf(getPolicy()).catch(failure => {
    throw typeof failure === 'string' ? failure : messageOf(failure) || FAILED
  })
  if (!policy) throw FAILED
  try {
    const picture = await (await fetch(localAddress)).blob()
    const key = newKey(localAddress, picture.type)
    const form = new FormData()
    form.append('key', key)
    form.append('policy', policy.policy)
    form.append('OSSAccessKeyId', policy.accessid)
    form.append('success_action_status', '200')
    form.append('Signature', policy.signature)
    // the bucket ignores fields that come after the file
    form.append('file', new Blob([picture], { type: 'application/octet-stream' }), 'file')
    const { ok } = await fetch(settings.bucketOrigin, {
      method: 'POST',
      body: form,
      signal: AbortSignal.timeout(TIMEOUT),
    })
    if (ok) return key
  } catch {
    // the driver reads the same text as after a refusal
  }
  throw FAILED
}
