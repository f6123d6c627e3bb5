/*
 * Joins three sources into one car form: what the station has on record, what the store holds from
 * other pages, and what is typed here. The driver's own input goes before the record. Saving sends
 * the model to the server, puts the plate in the store and then closes the page.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { getStationVehicleTypeInfoApi, updateStationVehicleTypeApi } from '@/api/refuelVehicles'
import { useReading } from '@/loading/useReading'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { useClosePage, usePageShow } from '@/platform/page'
import { useLater } from '@/platform/timing'

/**
 * Milliseconds for which the success message stays readable before the page closes.
 */
const TIME_TO_READ = 1200

export function useCarInfo(stationId: string) {
  const { data: seen, read } = useReading(() => dataOf(getStationVehicleTypeInfoApi({ stationId })))
  usePageShow(() => void read())
  const { selectCar, modifiedPlate } = useSelector(({ hvModel }) => hvModel)
  const [typed, setTyped] = useState<string>()
  const [busy, setBusy] = useState(false)
  const [later, close] = [useLater(), useClosePage()]
  // A typed value wins even when it is empty, so clearing the field doesn't bring the old plate
  // back. An empty modifiedPlate, however, falls through to the station's record.
  const plate = typed ?? (modifiedPlate || seen?.plateNumber || '')

  async function save() {
    const vehicleTypeNo = selectCar?.id ?? seen?.vehicleTypeNo
    if (!vehicleTypeNo) return showToast('请先选择车型')
    if (!plate) return showToast('请先输入车牌')
    setBusy(true)
    try {
      await dataOf(updateStationVehicleTypeApi({ stationId, vehicleTypeNo }))
      // The request carries no plate, so the plate goes to the store, and only once the server has
      // accepted the model.
      getDispatch()({ type: 'hvModel/updateHalvoState', payload: { key: 'modifiedPlate', value: plate } })
      showToast('保存成功')
      // Busy stays set after a success, because the page is about to close. Only a failure
      // releases the button for another try.
      later(close, TIME_TO_READ)
    } catch (failure) {
      showToast(failureText(failure))
      setBusy(false)
    }
  }
  return {
    name: selectCar?.nameStr ?? [seen?.brandName, seen?.vehicleTypeName].filter(Boolean).join('-'),
    plate,
    type: setTyped,
    busy,
    save,
  }
}
