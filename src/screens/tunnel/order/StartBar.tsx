/*
 * Draws the foot of the order step: the total, what the order earns, and one button whose meaning
 * changes with the state of the order. `startButton` picks the text, reason and action; the bar
 * carries nothing out itself but hands the action to the parent.
 */
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { earningText } from '@/machine/order/earningText'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { priceText } from '@/utils/money'
import styles from './order.module.css'
import { type StartAction, startButton } from './startButton'
import type { TunnelOrder } from './useTunnelOrder'

interface StartBarProps {
  station: StationOfMachine
  order: TunnelOrder
  onPress: (action: StartAction) => void
}

export function StartBar({ station, order: { state, prices, money, payType, mode }, onPress }: StartBarProps) {
  const member = useSelector(({ vipModel }) => vipModel.userVipInfo)
  const { realRestAmount } = money
  // Left out until the driver is known to be signed in, and also if a partner's points pay.
  const earned =
    state.signedIn &&
    !money.paysInPartnerPoints &&
    earningText({ member, price: prices.total, payType, realRestAmount, factoryType: station.factoryType })
  // Without an action the button is disabled, but the reason is still passed on as its note.
  const { text, reason, action } = startButton(state)
  // Undefined means that the price is still being worked out and draws the skeleton, so a total
  // that isn't final is never shown. The dashes stand for modes that couldn't be loaded.
  const total = mode && state.isPriced ? `¥${priceText(prices.total)}` : state.modes === 'missing' ? '--' : undefined
  return (
    <>
      {earned && <p className={styles.earned}>{earned}</p>}
      <FootBar>
        <p className={styles.total}>
          支付：
          {state.signedIn === false ? (
            <small>登录后查看金额</small>
          ) : (
            <b>{total ?? <Skeleton width={56} height={24} />}</b>
          )}
        </p>
        <Button disabled={!action} note={reason} onClick={() => action && onPress(action)}>
          {text}
        </Button>
      </FootBar>
    </>
  )
}
