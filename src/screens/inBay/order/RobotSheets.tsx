/*
 * Holds the sheets of the robot order, of which the caller's sheet value opens the matching one.
 * The discount sheets are handed on with the same value.
 */
import type { RightsItem } from '@/api/machineInfo'
import { ModalCard } from '@/components/dialog/ModalCard'
import { DiscountSheets } from '../shared/DiscountSheets'
import type { Sheet } from '../shared/useInBaySheet'
import { PlatePhotoExample } from './PlatePhotoExample'
import type { RobotOrder } from './useRobotOrder'

interface RobotSheetsProps {
  sheet?: Sheet
  onClose: () => void
  order: RobotOrder
  toBind?: RightsItem
}

export function RobotSheets({ sheet, onClose, order, toBind }: RobotSheetsProps) {
  // Empty until the wash has loaded; with 15 the text names 15 minutes both as the length and as
  // the limit.
  const minutes = order.wash?.washSetDefaultTime ?? ''
  // Asks for the example to close before the photo is started.
  const photograph = () => {
    onClose()
    order.photographPlate()
  }
  return (
    <>
      <ModalCard
        show={sheet === 'info'}
        title="提示"
        info={`单次洗车${minutes}分钟，超出${minutes}分钟将按1元/每分钟收取工位占用费`}
        confirmFn={onClose}
        hideFn={onClose}
      />
      <PlatePhotoExample show={sheet === 'photo'} onClose={onClose} onSubmit={photograph} />
      <DiscountSheets sheet={sheet} onClose={onClose} order={order} toBind={toBind} />
    </>
  )
}
