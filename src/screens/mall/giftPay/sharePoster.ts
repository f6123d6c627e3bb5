import { uploadImg } from '@/api/uploadImg'
import { uploaded } from '@/constants/files'
import { showToast } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { inTime } from '@/utils/inTime'

/** Pixels of the picture for each px of the view. */
const SHARPNESS = 2
/** In milliseconds. After that the driver pays without the picture, and the chat shows that of the card's design. */
const PATIENCE = 3000

/** Called early, so that the driver doesn't have to wait for this library when paying. */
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

export async function sharePoster(view: HTMLElement | null) {
  const ends = Date.now() + PATIENCE
  // if the phone doesn't answer, it may still have WeChat
  const hasWeChat = await inTime(native.wechat.isInstalled(), PATIENCE).catch(() => true)
  if (!hasWeChat) showToast('请先安装微信')
  else if (view) return inTime(photograph(view), ends - Date.now()).catch(() => undefined)
  return undefined
}
