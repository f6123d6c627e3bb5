import { uploadImg } from '@/api/uploadImg'
import { uploaded } from '@/constants/files'
import { showToast } from '@/platform/dialogs'
import { native } from '@/platform/native'
import { inTime } from '@/utils/inTime'

/** Dots of the picture for each of the screen's. */
const SHARPNESS = 2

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

/** Stores a picture of the view for the chat; completes with its address, or with nothing where that fails. */
export async function sharePoster(view: HTMLElement | null) {
  if (!(await native.wechat.isInstalled())) showToast('请先安装微信')
  else if (view) return inTime(photograph(view)).catch(() => undefined)
  return undefined
}
