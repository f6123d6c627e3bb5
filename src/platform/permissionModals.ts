/*
 * Builds the dialogs shown when a phone permission is off, with a button that leads to the
 * system's settings. Each exported function chooses its wording by platform at the moment of the
 * call and hands it to one shared dialog. None of them checks or requests a permission, so the
 * caller has to know the result first.
 */
import { device } from './device'
import { showModal } from './dialogs'
import { openApplicationSettings } from './permissions'

const settingPermissionModal = (title: string, content: string) =>
  showModal({
    title,
    content,
    cancelText: '知道了',
    confirmText: '去设置',
    confirmColor: '#576b95',
    // Only the confirm button opens the settings; cancelling changes nothing.
    success: ({ confirm }) => confirm && openApplicationSettings(),
  })

const allowOnIphone = (what: string) => `请在iPhone的“设置 > Vandrel洗车”选项中，允许Vandrel洗车${what}`

const explain = (title: string, onIphone: string, onAndroid: string) =>
  settingPermissionModal(title, device.platform === 'ios' ? allowOnIphone(onIphone) : onAndroid)

export const cameraPermissionModal = () =>
  explain('相机权限未开启', '访问你的相机', '在设置-应用-Vandrel洗车-权限中开启相机权限，以正常使用拍照或扫码功能')

export const geolocationPermissionModal = () =>
  explain('定位权限未开启', '访问你的位置信息', '在设置-应用-Vandrel洗车-权限中开启定位权限')

export const storagePermissionModal = () =>
  explain(
    device.platform === 'ios' ? '无法访问你的照片' : '存储权限未开启',
    '访问你的照片',
    '在设置-应用-Vandrel洗车-权限中开启读写手机存储权限，以选择和保存图片文件',
  )

export const notificationsPermissionModal = () =>
  explain('通知权限未开启', '给您发送通知', '请在设置-应用-Vandrel洗车-权限中开启通知权限，以便接收通知')
