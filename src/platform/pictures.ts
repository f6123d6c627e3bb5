/*
 * Lets the driver choose pictures or save one, dealing with the phone's permissions first.
 * chooseImage waits for mayPick, then merges its options over the defaults and passes the outcome
 * of pickPictures to success or fail. saveImageToPhotosAlbum requests storage access, then saves
 * through the native shell or, without one, as a browser download.
 */
import { device } from './device'
import { showModal, showToast } from './dialogs'
import { askWithTip } from './introTip'
import { native } from './native'
import { cameraPermissionModal, storagePermissionModal } from './permissionModals'
import { checkMultiplePermissions, requestMultiplePermissions, requestPermissionStorage } from './permissions'
import { downloadPicture, pickPictures } from './pictureFiles'

export interface PickOptions {
  count: number
  sizeType: ('original' | 'compressed')[]
  sourceType: ('album' | 'camera')[]
}

export interface PickedImages {
  tempFilePaths: string[]
  tempFiles: Blob[]
}

interface ChooseImageOptions extends Partial<PickOptions> {
  success?: (picked: PickedImages) => void
  /** Also called when the driver closes the picker without a choice. */
  fail?: (failure: unknown) => void
}

const tip = {
  title: '相机及相册权限使用说明',
  content: '我们需要使用您的相机拍摄照片或访问您的相册及文件管理以选择图片',
}

/**
 * Resolves to true if the picker may open now. iPhones, and pages without a shell that can request
 * permissions, skip the questions.
 */
async function mayPick() {
  if (device.platform === 'ios' || !window.carwashShell?.permissions?.request) return true
  const needed = ['CAMERA', 'WRITE_EXTERNAL_STORAGE'] as const
  // The tip is needed only if a question can still appear; with both permissions granted or
  // blocked, false is passed in its place.
  const mayAsk = (await checkMultiplePermissions(needed)).includes('denied')
  const [camera, files] = await askWithTip(mayAsk && tip, () => requestMultiplePermissions(needed))
  if (camera === 'blocked') cameraPermissionModal()
  else if (files === 'blocked') storagePermissionModal()
  // Stricter than isGranted: limited also ends here.
  if (camera !== 'granted' || files !== 'granted') return false
  // no picker opens when the phone's questions have taken longer than a tap counts
  const { isActive } = navigator.userActivation
  if (!isActive) showToast('权限已开启，请再点一次')
  return isActive
}

export async function chooseImage({ success, fail = () => undefined, ...options }: ChooseImageOptions) {
  // Neither success nor fail is called in this case.
  if (!(await mayPick())) return
  const defaults: PickOptions = { count: 9, sizeType: ['original', 'compressed'], sourceType: ['album', 'camera'] }
  // An option given as undefined also replaces its default, so leave out what isn't set.
  await pickPictures({ ...defaults, ...options }).then(success, fail)
}

interface SaveImageOptions {
  filePath: string
  success?: () => void
}

export async function saveImageToPhotosAlbum({ filePath, success }: SaveImageOptions) {
  // Only unavailable stops here. After a denied request the save is still tried, and its error
  // message decides between the settings dialog and a toast.
  if ((await requestPermissionStorage()) === 'unavailable') return showModal('不能访问设备存储权限，无法使用该功能')
  const save = window.carwashShell ? native.savePicture : downloadPicture
  await save(filePath).then(success, failure => {
    if (/denied|not permitted/.test(String(failure?.message))) storagePermissionModal()
    else showToast('保存失败，请重试')
  })
}
