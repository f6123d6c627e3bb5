/*
 * Offers the machine's car modes for choice and passes a pick on to the order, which holds the
 * chosen mode.
 */
import { Card } from '@/components/parts/Card'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { CarModePicker } from './CarModePicker'
import styles from './order.module.css'
import type { RobotOrder } from './useRobotOrder'

export function CarTypeCard({ order: { carModes, carMode, pickCarMode } }: { order: RobotOrder }) {
  // some machines wash all cars in the same way
  if (carModes.data?.offered.length === 0) return null
  // Failure is tested before data, so a failed load shows the retry button; three skeletons show
  // only while there is neither failure nor data.
  return (
    <Card title="请选择车型分类" aside="车型准备，设备轨迹更吻合">
      {carModes.failed ? (
        <button type="button" className={styles.failed} onClick={carModes.reload}>
          车型加载失败，点击重试
        </button>
      ) : carModes.data ? (
        <CarModePicker modeList={carModes.data.offered} modeActive={carMode} onChange={pickCarMode} />
      ) : (
        <div className={styles.places}>
          {[1, 2, 3].map(place => (
            <Skeleton key={place} width={104} height={68} />
          ))}
        </div>
      )}
    </Card>
  )
}
