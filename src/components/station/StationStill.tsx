/*
 * Shows the latest camera picture of a station without flicker. A new address loads in a second
 * image above the current one and replaces it only after its load event, so a failed load leaves
 * the old picture in place. Until a first picture has loaded, an example stands in, with a
 * skeleton while something is expected and a text once nothing is.
 */
import { type ReactNode, useState } from 'react'
import { useStore } from 'zustand'
import { asset } from '@/constants/files'
import { retries } from '@/platform/retries'
import { Skeleton } from '../skeleton/Skeleton'
import styles from './still.module.css'

export const examplePicture = asset('/carwash/v4/factory/factory_camera_demo.png')

interface StationStillProps {
  url?: string
  loading?: boolean
  /**
   * Shown only when no picture has ever loaded and none is on its way.
   */
  missing?: string
  children?: ReactNode
}

export function StationStill({ url, loading, missing = '摄像头休息中，正在加急恢复', children }: StationStillProps) {
  const [shown, setShown] = useState<string>()
  // Holds the failed attempt, not just its address, so that the same address can be tried again
  // later.
  const [broken, setBroken] = useState<string>()
  const tries = useStore(retries, ({ count }) => count)
  // With count 0, a failure of "a.jpg" is kept as "0 a.jpg". When the count rises to 1, the
  // attempt "1 a.jpg" no longer matches and the image loads again; as the key, it also forces a
  // new element.
  const attempt = `${tries} ${url}`
  // An address that is already shown or whose present attempt failed isn't loaded, which also
  // takes the second image away after its load.
  const coming = url && url !== shown && attempt !== broken ? url : undefined
  return (
    <div className={styles.still}>
      {shown ? <img src={shown} alt="排队实况" /> : <img src={examplePicture} alt="" className={styles.example} />}
      {coming && (
        <img
          key={attempt}
          src={coming}
          alt=""
          className={styles.coming}
          onLoad={() => setShown(coming)}
          onError={() => setBroken(attempt)}
        />
      )}
      {!shown && (loading || coming) && <Skeleton />}
      {!shown && !loading && !coming && <p>{missing}</p>}
      {children}
    </div>
  )
}
