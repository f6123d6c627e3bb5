/*
 * Lays out the order step: modes, avoidance, payment rows and start bar, with the sheets on top. A
 * press on the bar comes back as the name of an action, which is looked up here and carried out.
 * The parent holds which sheet is open; `onOpen` with a name opens that sheet and without one
 * closes it. While an order is being placed, everything above the bar is inert, so the choices
 * behind the order can't be changed by hand.
 */
import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { AvoidModeRow } from '@/machine/car/AvoidModeRow'
import { callStation } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import { showModal } from '@/platform/dialogs'
import { ModeCards } from './ModeCards'
import styles from './order.module.css'
import { PayRows } from './PayRows'
import { StartBar } from './StartBar'
import type { StartAction } from './startButton'
import { type TunnelSheet, TunnelSheets } from './TunnelSheets'
import type { TunnelOrder } from './useTunnelOrder'

interface TunnelOrderStepProps {
  station: StationOfMachine
  order: TunnelOrder
  sheet?: TunnelSheet
  onOpen: (sheet?: TunnelSheet) => void
  onLogIn: (reopenCoupons: boolean) => void
}

export function TunnelOrderStep({ station, order, sheet, onOpen, onLogIn }: TunnelOrderStepProps) {
  const { avoidance, state } = order
  // The `Record` makes the compiler ask for a handler whenever `StartAction` gains a member.
  const actions: Record<StartAction, () => void> = {
    call: () => callStation(station),
    logIn: () => onLogIn(false),
    // Reached both while the modes load and after that has failed. The message appears either way,
    // but only a failed load is repeated, so a press doesn't start a second request beside a
    // running one.
    loadModes() {
      showModal('服务模式异常，请等待接口加载或重新扫码')
      if (state.modes === 'missing') order.goods.reload()
    },
    // The payment sheet is opened from the dialog's `complete`, not together with the dialog.
    choosePayment: () => showModal({ content: state.obstacle, showCancel: false, complete: () => onOpen('payment') }),
    start: order.start,
  }
  return (
    <>
      <div className="scrolls" inert={state.ordering}>
        <Card title="选择洗车模式">
          <Modes order={order} />
        </Card>
        <AvoidModeRow avoidance={avoidance} onOpen={() => onOpen('avoidance')} />
        <PayRows
          order={order}
          onShowCoupons={() => onOpen('coupons')}
          onShowPayTypes={() => onOpen('payment')}
          onLogIn={onLogIn}
        />
      </div>
      <StartBar station={station} order={order} onPress={action => actions[action]()} />
      <TunnelSheets order={order} sheet={sheet} onClose={() => onOpen()} onLogIn={() => onLogIn(true)} />
    </>
  )
}

/**
 * A known mode outranks a failure: if a later load fails, the cards stay usable. The error appears
 * only when there is nothing to choose from, and the three placeholders cover the time before that
 * is settled.
 */
function Modes({ order: { goods, modes, mode, selectMode } }: { order: TunnelOrder }) {
  if (goods.failed && !mode) return <StateView isPart cause={goods} title="服务模式加载失败" />
  if (mode) return <ModeCards modes={modes} current={mode} onSelect={selectMode} />
  return (
    <div className={styles.places}>
      {[1, 2, 3].map(place => (
        <Skeleton key={place} width={103} height={138} />
      ))}
    </div>
  )
}
