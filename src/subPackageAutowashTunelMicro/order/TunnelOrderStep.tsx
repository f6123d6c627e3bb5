/*
 * Draws the order step of a tunnel wash: modes, avoidance and payment rows, the bar with the
 * total, and the sheets on top. All values and setters come from the order; the parent holds only
 * which sheet is open. The start bar asks startButton what pressing means in the present state and
 * hands the action's name up, where it is looked up and run. Nothing is bought here except through
 * order.start.
 */
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { ListRow } from '@/components/parts/ListRow'
import { StateView } from '@/components/parts/StateView'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { callStation } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import { useSelector } from '@/models/useSelector'
import { showModal } from '@/platform/dialogs'
import { priceText } from '@/utils/money'
import { CouponsList } from '@/wash/coupons/CouponsList'
import { AvoidModePopup } from '@/wash/machineWash/AvoidModePopup'
import { PointPasswordDialog } from '@/wash/machineWash/PointPasswordDialog'
import { pointsEarned } from '@/wash/machineWash/pointsEarned'
import { SelectPayType } from '@/wash/payment/SelectPayType'
import { ModeCards } from './ModeCards'
import styles from './order.module.css'
import { PayRows } from './PayRows'
import { type StartAction, startButton } from './startButton'
import type { TunnelOrder } from './useTunnelOrder'

export type OrderSheet = 'coupons' | 'payment' | 'avoidance'

interface TunnelOrderStepProps {
  station?: StationOfMachine
  order: TunnelOrder
  /** The open one. */
  sheet?: OrderSheet
  /**
   * Called without a sheet, it closes the open one.
   */
  onOpen: (sheet?: OrderSheet) => void
  /**
   * True when the login was asked for from the coupon sheet, false from the start button.
   */
  onLogIn: (reopenCoupons: boolean) => void
}

/** Where the driver chooses the wash, pays it and has it start. */
export function TunnelOrderStep({ station, order, sheet, onOpen, onLogIn }: TunnelOrderStepProps) {
  const { avoidance, state } = order
  // Being a Record over StartAction, this fails to compile when startButton gains an action that
  // has no handler here.
  const actions: Record<StartAction, () => void> = {
    call: () => callStation(station),
    logIn: () => onLogIn(false),
    loadModes() {
      showModal('服务模式异常，请等待接口加载或重新扫码')
      // Only a failed load is repeated. While the modes are still loading, the driver just gets
      // the message and the running request goes on.
      if (state.modes === 'missing') order.goods.reload()
    },
    // The payment sheet opens from the dialog's complete callback, so the driver first learns why
    // the present pay type won't do.
    choosePayment: () => showModal({ content: state.obstacle, showCancel: false, complete: () => onOpen('payment') }),
    start: order.start,
  }
  // While an order is under way the body is inert, so mode, coupon and pay type can't change
  // beneath it. The start bar and the sheets lie outside that block.
  return (
    <>
      <div className={styles.body} inert={state.ordering}>
        <Card title="选择洗车模式">
          <Modes order={order} />
        </Card>
        {avoidance.isOffered && (
          <div className={styles.row}>
            <ListRow
              label="特殊部位避让"
              value={avoidance.mode === '1' ? '车顶避让' : '无避让'}
              onClick={() => onOpen('avoidance')}
            />
          </div>
        )}
        <PayRows
          order={order}
          onShowCoupons={() => onOpen('coupons')}
          onShowPayTypes={() => onOpen('payment')}
          onLogIn={onLogIn}
        />
      </div>
      <StartBar station={station} order={order} onPress={action => actions[action]()} />
      <OrderSheets order={order} sheet={sheet} onClose={() => onOpen()} onLogIn={onLogIn} />
    </>
  )
}

/**
 * The failure shows only when there is no mode to fall back on; a reload that fails while a mode
 * is still at hand leaves the cards in place.
 */
function Modes({ order: { goods, modes, mode, selectMode } }: { order: TunnelOrder }) {
  if (goods.failed && !mode)
    return (
      <StateView isPart cause="offline" title="服务模式加载失败" action={{ text: '重新加载', run: goods.reload }} />
    )
  if (mode) return <ModeCards modes={modes} current={mode} onSelect={selectMode} />
  // Neither failed nor ready: three placeholders keep the room of the cards until the modes
  // arrive.
  return (
    <div className={styles.places}>
      {[1, 2, 3].map(place => (
        <Skeleton key={place} width={103} height={138} />
      ))}
    </div>
  )
}

interface StartBarProps extends Pick<TunnelOrderStepProps, 'station' | 'order'> {
  onPress: (action: StartAction) => void
}

/**
 * Shows what the order costs and earns, and the one button whose text, note and effect follow from
 * the state.
 */
function StartBar({ station, order: { state, prices, money, payType, mode }, onPress }: StartBarProps) {
  const member = useSelector(({ vipModel }) => vipModel.userVipInfo)
  const { realRestAmount } = money
  // Nothing is promised to a guest, nor as long as it is unknown whether the driver is signed in.
  const earned =
    state.signedIn &&
    pointsEarned({ member, price: prices.total, payType, realRestAmount, factoryType: station?.factoryType })
  // Without an action the button is disabled and the reason stands as its note.
  const { text, reason, action } = startButton(state)
  // Stays undefined until a mode is settled and everything that affects the price has loaded, so a
  // placeholder shows rather than an amount that may still change. A guest, for whom signedIn is
  // exactly false, is told to log in instead; undefined still gets the placeholder.
  const total = mode && state.isPriced ? `¥${priceText(prices.total)}` : undefined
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

/**
 * The parent's onOpen is narrowed to onClose here, so a sheet can close itself but not open
 * another.
 */
type OrderSheetsProps = Pick<TunnelOrderStepProps, 'order' | 'sheet' | 'onLogIn'> & { onClose: () => void }

function OrderSheets({ order, sheet, onClose, onLogIn }: OrderSheetsProps) {
  // The password dialog takes its props from the order and is drawn whichever sheet is open, since
  // it is asked for while paying.
  const { coupons, avoidance, password } = order
  return (
    <>
      {sheet === 'coupons' && (
        <CouponsList
          coupons={coupons.list}
          chosen={coupons.chosen}
          couponListHide={onClose}
          chooseCoupon={coupon => {
            // Choosing a coupon also drops the pay type picked by hand, so the order settles one
            // anew for the new price.
            coupons.choose(coupon)
            onClose()
          }}
          showedAutowashLogin={() => onLogIn(true)}
        />
      )}
      <SelectPayType
        show={sheet === 'payment'}
        title="选择支付方式"
        configPayType={order.payOptions}
        payType={order.payType}
        hidePayType={onClose}
        setPayType={({ type }) => {
          // The pick holds until the driver chooses a coupon or leaves the fast mode for another.
          order.choosePay(type)
          onClose()
        }}
      />
      <AvoidModePopup
        showAvoidWash={sheet === 'avoidance'}
        washType={avoidance.mode}
        changeShowAvoidWash={onClose}
        chooseWashType={mode => {
          // The choice lands in the order's avoidance, from where start reads it for the request.
          avoidance.choose(mode)
          onClose()
        }}
      />
      <PointPasswordDialog {...password.dialog} />
    </>
  )
}
