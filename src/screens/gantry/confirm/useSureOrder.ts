/*
 * Gathers everything that the confirm page needs to sell a wash. The state of the machine, the
 * plate, the bank's right and the modes flow into `useMachineOrder`; its prices and the state of
 * the purchase are then condensed into the `SureState` that `sureButton` reads. The result is the
 * order that `usePayChain` and `usePayQuestions` work on.
 */
import type { Id } from '@/api/records'
import { SMOOTH_RIGHT } from '@/buying/discounts/boundRights'
import { MACHINE_GUIDE_STEP } from '@/constants/machine'
import { pages } from '@/constants/pages'
import { enum_wash_model } from '@/constants/products'
import type { MachineAtHand } from '@/machine/arrival/MachineEntry'
import { usePositionCheck } from '@/machine/arrival/usePositionCheck'
import { useCarSafety } from '@/machine/car/useCarSafety'
import { useMachineOrder } from '@/machine/order/useMachineOrder'
import { useMachinePurchase } from '@/machine/order/useMachinePurchase'
import { useOpenOrder, useWorkElsewhere } from '@/machine/order/useOpenOrder'
import { useDoorWatch, withDoors } from '@/machine/state/useDoorWatch'
import { useParkingWatch } from '@/machine/state/useParkingWatch'
import { useSelector } from '@/models/useSelector'
import type { WashMode } from '@/models/washMode'
import { reLaunch } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { priceText } from '@/utils/money'
import { useGantryModes } from '../shared/useGantryModes'
import type { SureState } from './sureButton'
import { useBankRight } from './useBankRight'

/** For a quick wash, the driver has to choose how to pay. */
const presetFor = (mode?: WashMode) => (mode?.carWashModeCode === enum_wash_model.MODEL_FAST ? null : undefined)

const followWash = (orderId: Id) => reLaunch(pages.orders.running({ service: true, orderId }))

export function useSureOrder({ driver: { userId, isKnown }, station, isCurrent }: MachineAtHand) {
  const { factoryId: deviceNo = '', modeId, source } = usePageParams()
  // `reload` reads `order` and `bank`, which are set further down, so `onOutdated` must not be
  // called while this hook is still running.
  const purchase = useMachinePurchase({ deviceNo, userId, onStarted: followWash, onOutdated: () => reload() })
  const earlier = useOpenOrder({
    station,
    userId,
    onStarting: purchase.resume,
    isBuying: () => !purchase.isIdle(),
  })
  // While the purchase is waiting, neither the parking watch nor the door watch gets a station.
  const watched = purchase.waiting ? undefined : station
  const machine = withDoors(useParkingWatch({ station: watched }), useDoorWatch(watched?.id))
  // A machine at work during the driver's own purchase must not pass for work elsewhere.
  useWorkElsewhere(machine.isAtWork && !purchase.busy, earlier)
  const position = usePositionCheck({
    station,
    isSecondPage: true,
    insists: true,
    place: `【${station?.name}】`,
    vouchedReason: '定位超时，继续洗车',
  })

  const safety = useCarSafety(station, machine.step === MACHINE_GUIDE_STEP.STEP_READY)
  const { phone } = useSelector(({ userModel }) => userModel.userInfo)
  const bank = useBankRight({ station, userId, phone })
  // The station is held back until the login is known, so the modes aren't first asked for as if
  // for a guest.
  const goods = useGantryModes({ station: isKnown ? station : undefined, userId, plate: safety.plate })
  // A guest has no earlier order to check, so `isFree` holds as soon as the login is known; a
  // driver waits for that check. A mode that is already paid for goes before the one from the
  // page's parameters.
  const order = useMachineOrder({
    station,
    isCurrent,
    userId,
    isFromPartner: !!source,
    isFree: isKnown && (!userId || earlier.isChecked),
    goods,
    chosenId: earlier.paidModeId ?? modeId,
    presetFor,
    discounts: { plate: safety.plate, isReserved: true, lastResort: bank.right },
  })
  const { mode, prices, money, options } = order

  // The bank's right is part of the discounts, so it has to be read anew together with the order.
  function reload() {
    order.reload()
    bank.reload()
  }

  const hasSmooth = order.discounts.rights.offered.some(({ equitiesId }) => equitiesId === SMOOTH_RIGHT)
  // `signedIn` keeps three values: undefined until the login is known, then true or false. A mode
  // at hand counts as 'ready' even if `goods` has failed. If the partner's points pay and the
  // first option is enabled, the total is '0', so the button shows ¥0 with the initial price
  // struck out.
  const state: SureState = {
    machine,
    signedIn: isKnown ? !!userId : undefined,
    goods: mode ? 'ready' : goods.failed ? 'missing' : 'loading',
    isPriced: order.isPriced && bank.isKnown,
    waitsForPlate: hasSmooth && !safety.isSeen,
    ordering: purchase.busy,
    total: money.paysInPartnerPoints && options[0]?.enable ? '0' : priceText(prices.total),
    before: priceText(prices.initial),
  }
  // `state`, `goods` and the other names below replace fields of the same name in `order`.
  return {
    ...order,
    state,
    deviceNo,
    purchase,
    machine,
    position,
    safety,
    bank,
    goods,
  }
}

export type SureOrder = ReturnType<typeof useSureOrder>
