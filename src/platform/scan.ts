/*
 * Opens the scanner page once the camera is granted; otherwise passes the result to fail and shows
 * a dialog that fits it.
 */
import { pages } from '@/constants/pages'
import { device } from './device'
import { showModal } from './dialogs'
import { askWithTip, type IntroTip } from './introTip'
import { navigateTo } from './navigation'
import { cameraPermissionModal } from './permissionModals'
import { checkPermission, isGranted, type PermissionResult, requestPermissionCamera } from './permissions'

interface ScanOptions {
  permissionDesc?: IntroTip
  fail?: (result: PermissionResult) => void
}

const defaultTip = { title: '相机权限使用说明', content: '我们需要使用你的相机来进行扫码或拍摄照片' }

export async function scan({ permissionDesc = defaultTip, fail }: ScanOptions = {}) {
  // Only denied leads to a system question, so granted and blocked go without the tip, as do
  // iPhones.
  const mayAsk = device.platform !== 'ios' && (await checkPermission('CAMERA')) === 'denied'
  const result = await askWithTip(mayAsk && permissionDesc, requestPermissionCamera)
  if (isGranted(result)) return navigateTo(pages.scanner())
  fail?.(result)
  // A blocked camera can be changed only in the settings, so this dialog leads there.
  if (result === 'blocked') cameraPermissionModal()
  else showModal(result === 'denied' ? '需授权相机权限才能使用扫码功能' : '该设备不支持扫码功能')
}
