/*
 * Shows the car model and plate known for this visit, or asks for whichever is missing, and leads
 * to the page where both can be corrected.
 */
import { IconCar, IconChevronRight } from '@tabler/icons-react'
import type { IRefuelVehicle } from '@/api/refuelVehicles'
import { pages } from '@/constants/pages'
import { getDispatch } from '@/models/storeFactory'
import { navigateTo } from '@/platform/navigation'
import styles from './vehicleCard.module.css'

interface VehicleCardProps {
  vehicle?: Partial<IRefuelVehicle>
  plate: string
  stationId: string
}

export function VehicleCard({ vehicle, plate, stationId }: VehicleCardProps) {
  // Leaves out a missing part together with its dash: a brand alone gives '大众', not '大众-'.
  const name = [vehicle?.brandName, vehicle?.vehicleTypeName].filter(Boolean).join('-')
  function correct() {
    // An earlier pick would go before the station's record on the car page, in the name shown and
    // in the id saved. Clearing it first makes that page start from the record.
    getDispatch()({ type: 'hvModel/updateHalvoState', payload: { key: 'selectCar', value: undefined } })
    navigateTo(pages.refuelling.car({ stationId }))
  }
  return (
    <button type="button" className={styles.card} onClick={correct}>
      <IconCar stroke={1.4} aria-hidden />
      {name || plate ? (
        <span>
          <b className={name ? undefined : styles.missing}>{name || '请设置车型'}</b>
          <span className={plate ? undefined : styles.missing}>{plate || '请设置车牌'}</span>
          <small>若识别有误，请修改</small>
        </span>
      ) : (
        <b>请设置车型车牌</b>
      )}
      <IconChevronRight className={styles.arrow} stroke={1.6} aria-hidden />
    </button>
  )
}
