/*
 * The cards of the order screen: the station, the wash mode and the discounts. They keep no state
 * and change nothing themselves: they read the station or the order they are given and pass taps
 * up through their callbacks.
 */
import { IconMapPin, IconRefresh } from '@tabler/icons-react'
import { PriceRows } from '@/buying/discounts/PriceRows'
import { Card } from '@/components/parts/Card'
import { ListRow } from '@/components/parts/ListRow'
import { Price } from '@/components/parts/Price'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { AvoidModeRow } from '@/machine/car/AvoidModeRow'
import type { StationOfMachine } from '@/models/machineStation'
import styles from './confirm.module.css'
import type { SureOrder } from './useSureOrder'

const LONGEST = 22

/**
 * An address of 22 characters stays whole; one of 23 is cut to its first 22 and gets three dots.
 */
const shorten = (address: string) => (address.length > LONGEST ? `${address.slice(0, LONGEST)}...` : address)

export const StationCard = ({ station: { name, address } }: { station: StationOfMachine }) => (
  <Card title={name}>
    <p className={styles.address}>
      <IconMapPin stroke={1.6} aria-hidden />
      {shorten(address ?? '')}
    </p>
  </Card>
)

/**
 * A known mode comes first, whatever the state of the goods. Without one, only 'missing' says that
 * there are no modes; any other state shows the skeleton, as the answer may still come.
 */
export const ModeCard = ({ order: { mode, state }, onChange }: { order: SureOrder; onChange: () => void }) => (
  <Card title="洗车模式">
    {mode ? (
      <>
        <div className={styles.mode}>
          <b>{mode.carWashMode}</b>
          <button type="button" onClick={onChange}>
            <IconRefresh stroke={1.8} aria-hidden />
            更换
          </button>
          <Price yuan={mode.factoryPrice} size="large" />
        </div>
        <p className={styles.contents}>{mode.carWashContent?.split(',').join(' | ')}</p>
      </>
    ) : state.goods === 'missing' ? (
      <p className={styles.contents}>暂无服务模式</p>
    ) : (
      <Skeleton width={180} height={52} />
    )}
  </Card>
)

interface DiscountCardProps {
  order: SureOrder
  /**
   * Gets the name of the sheet to open. It has to be a name that SureSheets or the sheets inside
   * it know, such as 'avoidance'.
   */
  onOpen: (sheet: string) => void
  onLogIn: () => void
}

export function DiscountCard({ order, onOpen, onLogIn }: DiscountCardProps) {
  const { money, options, prices, avoidance } = order
  // Read only when the order is paid in partner points. If this first option is enabled, the row
  // shows the full initial price as deducted, so a price of 30 reads -¥30; otherwise it shows the
  // option's tip, which can say why not.
  const [only] = options
  return (
    <>
      <Card title="优惠">
        {money.paysInPartnerPoints ? (
          <div className={styles.partner}>
            <ListRow
              label="易捷积分"
              value={only?.enable ? <b className={styles.deduction}>-¥{prices.initial}</b> : only?.tip}
              onClick={() => onOpen('points')}
            />
          </div>
        ) : (
          <PriceRows order={order} onOpen={onOpen} onLogIn={onLogIn} />
        )}
      </Card>
      <AvoidModeRow avoidance={avoidance} onOpen={() => onOpen('avoidance')} />
    </>
  )
}
