import { useEffect, useState } from 'react'
import { failureText } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { useLoad } from '@/loading/useLoad'
import { useRetry } from '@/loading/useRetry'
import { showLoading, showToast } from '@/platform/dialogs'
import { chooseImage } from '@/platform/pictures'
import { readCar, readPhoto } from './plateReading'

/** In milliseconds. A driver in front of the machine doesn't have to wait for a slow camera. */
const PATIENCE = 8000

/** A photo that the driver takes corrects the plate that the camera has read. */
export function usePlate(station?: MachineStation) {
  const reading = useLoad(station?.id, () => readCar(station as MachineStation))
  useRetry(reading.failed, reading.reload)
  const [corrected, correct] = useState<string>()
  const [isOverdue, setOverdue] = useState(false)
  const isLooking = !!station
  useEffect(() => {
    if (!isLooking) return
    const timer = setTimeout(setOverdue, PATIENCE, true)
    return () => clearTimeout(timer)
  }, [isLooking])

  async function read(photo: string) {
    if (!station) return
    const endLoading = showLoading('上传中')
    const failure = await readPhoto(station, photo).then(correct, failureText)
    endLoading()
    showToast(failure ?? undefined)
  }

  const isRead = corrected !== undefined || reading.settled
  return {
    plate: corrected ?? reading.data?.carPlateNumber ?? '',
    car: reading.data,
    isRead,
    mayOrder: isRead || isOverdue,
    photographPlate: () =>
      chooseImage({ count: 1, sourceType: ['camera'], success: ({ tempFilePaths: [photo] }) => photo && read(photo) }),
  }
}
