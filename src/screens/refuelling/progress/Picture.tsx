/*
 * Shows the drawn robot and, once an address is found, the camera's live picture with its label.
 * findStream asks for the camera, then a token, then the address, since each request needs the
 * answer before it. When the video fails, only the drawing remains.
 */
import { useCallback, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getAccountTokenApi, getStationCameraListApi, getVideoStreamApi } from '@/api/liveVideo'
import { useLoad } from '@/loading/useLoad'
import { LiveVideo } from './LiveVideo'
import styles from './picture.module.css'
import { RobotScene } from './RobotScene'

const USUAL_TYPE = '6'

async function findStream(stationId: string) {
  const [camera] = (await dataOf(getStationCameraListApi({ stationId }))) ?? []
  if (!camera?.cameraSerial) return undefined
  const { cameraSerial: deviceSerial, cameraType } = camera
  const access = await dataOf(getAccountTokenApi({ deviceSerial, type: cameraType ?? USUAL_TYPE }))
  if (!access?.accessToken) return undefined
  return (await getVideoStreamApi({ deviceSerial, accessToken: access.accessToken })).data?.url
}

export function Picture({ stationId, step }: { stationId: string; step: number }) {
  const stream = useLoad(stationId || undefined, () => findStream(stationId))
  // Holds the address that failed instead of a flag, so a different address gets a try of its own.
  const [broken, setBroken] = useState<string>()
  const address = stream.data
  // Memoized because LiveVideo restarts its stream whenever this function changes.
  const giveUp = useCallback(() => setBroken(address), [address])
  return (
    <>
      <RobotScene step={step} />
      {address && address !== broken && (
        <>
          <LiveVideo address={address} className={styles.live} onFailure={giveUp} />
          <span className={styles.mark}>现场画面</span>
        </>
      )}
    </>
  )
}
