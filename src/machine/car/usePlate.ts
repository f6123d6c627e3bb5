import { useEffect, useState } from 'react'
import { failureText } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { useLoad } from '@/loading/useLoad'
import { showLoading, showToast } from '@/platform/dialogs'
import { chooseImage } from '@/platform/pictures'
import { readCar, readPhoto } from './plateReading'

/** Nobody has to wait for a slow camera in front of the machine. */
const PATIENCE = 8000

/** The car at the machine: what its camera sees, and the plate as the driver's photo says where that is wrong. */
export function usePlate(station?: MachineStation) {
  const reading = useLoad(station?.id, () => readCar(station as MachineStation))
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
    /** Name, colour, year and picture, as far as the camera knows them. */
    car: reading.data,
    isRead,
    /** The order may do without the plate, which still counts when it comes. */
    mayOrder: isRead || isOverdue,
    photographPlate: () =>
      chooseImage({ count: 1, sourceType: ['camera'], success: ({ tempFilePaths: [photo] }) => photo && read(photo) }),
  }
}
