import { uploadImg } from '@/api/uploadImg'
import { uploaded } from '@/constants/files'
import { showToast } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { inTime } from '@/utils/inTime'

/** Dots of the picture for each of the screen's. */
const SHARPNESS = 2
/** Nobody waits longer to pay; the card has a picture of its own. */
const PATIENCE = 3000

/** Fetched before it is needed, so that nobody waits for it at the payment. */
export const loadCamera = () => import('modern-screenshot')

async function photograph(view: HTMLElement) {
  const { domToBlob } = await loadCamera()
  const picture = URL.createObjectURL(await domToBlob(view, { scale: SHARPNESS, type: 'image/png' }))
  try {
    return uploaded(await uploadImg(picture))
  } finally {
    URL.revokeObjectURL(picture)
  }
}

/** Stores a picture of the view for the chat; completes with its address, or soon with nothing where that fails. */
export async function sharePoster(view: HTMLElement | null) {
  const ends = Date.now() + PATIENCE
  // a phone that doesn't tell may well have it
  const hasWeChat = await inTime(native.wechat.isInstalled(), PATIENCE).catch(() => true)
  if (!hasWeChat) showToast('请先安装微信')
  else if (view) return inTime(photograph(view), ends - Date.now()).catch(() => undefined)
  return undefined
}
