/*
 * Joins camera, code reader, torch and pinch into the scanner screen. useCamera supplies the
 * stream, the video element shows it, and useCodeReader looks at that element and passes each text
 * through handleScanResult to reportScan. A failure replaces the preview with a retry view.
 */
import { IconChevronLeft } from '@tabler/icons-react'
import { useEffect, useRef, useState } from 'react'
import { StateView } from '@/components/parts/StateView'
import { reportScan } from '@/models/reportScan'
import { navigateBack } from '@/platform/navigation'
import { ScanOverlay } from './ScanOverlay'
import { handleScanResult } from './scanRouting'
import styles from './scanScreen.module.css'
import { useCamera } from './useCamera'
import { useCodeReader } from './useCodeReader'
import { usePinch } from './usePinch'

export default function ScanScreen() {
  const { camera, failure, retry } = useCamera()
  const [torch, setTorch] = useState(false)
  const video = useRef<HTMLVideoElement>(null)
  const pinch = usePinch(camera)
  // Needs both conditions: after a camera is lost, `camera` is still set while the video element
  // is gone.
  useCodeReader(video, !!camera && !failure, async text => reportScan(await handleScanResult(text)))

  useEffect(() => {
    if (video.current) video.current.srcObject = camera?.stream ?? null
  }, [camera])
  // Runs again for each new camera, so a torch that was on is lit again after the camera has been
  // reopened.
  useEffect(() => {
    if (camera?.hasTorch) camera.adjust({ torch })
  }, [camera, torch])

  return (
    <div className={styles.page} {...pinch}>
      {failure ? (
        <div className={styles.failure} role="alert">
          <StateView cause="noCamera" title={failure} action={{ text: '重试', run: retry }} />
        </div>
      ) : (
        <>
          <video ref={video} className={styles.preview} autoPlay muted playsInline />
          <ScanOverlay torch={torch} onTorch={camera?.hasTorch ? () => setTorch(!torch) : undefined} />
        </>
      )}
      <button type="button" className={styles.back} aria-label="返回" onClick={() => navigateBack()}>
        <IconChevronLeft stroke={2} aria-hidden />
      </button>
    </div>
  )
}
