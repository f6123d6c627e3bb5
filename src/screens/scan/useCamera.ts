/*
 * Keeps the back camera open while the page is in front and closes it otherwise. Opening takes
 * time, so the effect tracks whether it has been cleaned up in the meantime.
 */
import { useEffect, useState } from 'react'
import { type Camera, openBackCamera } from '@/platform/camera'
import { usePageInFront } from '@/platform/page'
import { cameraPermissionModal } from '@/platform/permissionModals'
import { requestPermissionCamera } from '@/platform/permissions'

const failures: Record<string, string> = {
  NotAllowedError: '需授权相机权限才能使用扫码功能',
  NotFoundError: '该设备不支持扫码功能',
  // browsers that offer no access to cameras throw this
  TypeError: '该设备不支持扫码功能',
}
const OTHER_FAILURE = '相机调用异常，请重启APP尝试'

export function useCamera() {
  const inFront = usePageInFront()
  const [camera, setCamera] = useState<Camera>()
  const [failure, setFailure] = useState('')
  const [attempt, setAttempt] = useState(0)

  async function retry() {
    // Once permission is blocked, another attempt would fail the same way, so a modal is shown
    // instead.
    if ((await requestPermissionCamera()) === 'blocked') cameraPermissionModal()
    else setAttempt(count => count + 1)
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: another attempt has to open the camera again
  useEffect(() => {
    if (!inFront) return
    let left = false
    let opened: Camera | undefined
    openBackCamera().then(
      camera => {
        // The page went away before the camera opened; nobody else holds this camera, so it is
        // closed here.
        if (left) return camera.close()
        opened = camera
        camera.onLost(() => setFailure(OTHER_FAILURE))
        // An earlier failure stays visible until a camera has really opened.
        setFailure('')
        setCamera(camera)
      },
      ({ name }: Error) => left || setFailure(failures[name] ?? OTHER_FAILURE),
    )
    return () => {
      left = true
      opened?.close()
      setCamera(undefined)
    }
  }, [inFront, attempt])

  return { camera, failure, retry }
}
