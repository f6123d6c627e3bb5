/*
 * The screen on which a driver checks and pays for a wash at a machine. useSureOrder holds the
 * order, and usePayChain takes it through the questions that come before payment. The pay bar's
 * button follows from the order's state, and the action it names is looked up in a table of
 * handlers. A failed purchase swaps the cards and the bar for a panel from which the driver can
 * start again.
 */
import { useEffect } from 'react'
import { PayBar } from '@/buying/discounts/PayBar'
import { settings } from '@/constants/settings'
import type { MachineAtHand } from '@/machine/arrival/MachineEntry'
import { StepAgreement } from '@/machine/guide/StepAgreement'
import { StartFailPanel } from '@/machine/order/StartFailPanel'
import { StartProgress } from '@/machine/order/StartProgress'
import { useOrderSheet } from '@/machine/order/useOrderSheet'
import { callStation } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import { navigateToWeb } from '@/platform/navigation'
import { useAlipayNotice } from '../shared/alipayOnly'
import { useWashVisit } from '../shared/useWashVisit'
import styles from './confirm.module.css'
import { DiscountCard, ModeCard, StationCard } from './OrderCards'
import { SureSheets } from './SureSheets'
import { type SureAction, sureButton } from './sureButton'
import { useParkedGuard, useWayBack } from './useParkedGuard'
import { usePayChain } from './usePayChain'
import { useSureOrder } from './useSureOrder'

const SHANGHAI = 31
const FUEL_STATIONS = ['中石化', '加油站']

/** Some stations only sell in their own mini program. */
function useSaleElsewhere({ provinceId, factoryDevice }: StationOfMachine, chosenPay?: number) {
  // Both have to match: the province, and a business category that equals one of the names as a
  // whole. For other stations the effect below does nothing.
  const isElsewhere = provinceId === SHANGHAI && FUEL_STATIONS.includes(factoryDevice.businessCategory)
  // biome-ignore lint/correctness/useExhaustiveDependencies: told again to whoever tries to pay in another way
  useEffect(() => {
    if (isElsewhere) navigateToWeb(`${settings.webOrigin}/autowash/notSupport.html`)
  }, [isElsewhere, chosenPay])
}

/**
 * The hooks build on each other: the pay chain needs the order, and the guard needs the machine
 * and the purchase that the order brings along.
 */
export function SureScreen({ driver, station, isCurrent }: MachineAtHand) {
  const order = useSureOrder({ driver, station, isCurrent })
  const chain = usePayChain(order, station, driver.userId)
  const { purchase, machine } = order
  // There is one name for the open sheet, so opening another replaces it and undefined closes it.
  const { sheet, open, logIn } = useOrderSheet<string>(driver.userId)
  const goBack = useWayBack()
  useWashVisit({ driver })
  useAlipayNotice(station)
  useSaleElsewhere(station, order.chosenPay)
  // A failure counts as ordering too, so the guard hears the same while the failure panel is shown
  // as during the purchase itself.
  useParkedGuard({ machine, isOrdering: purchase.busy || !!purchase.failure })

  // Typed over SureAction, so a new action of the button does not compile until it has a handler
  // here.
  const actions: Record<SureAction, () => void> = {
    logIn,
    loadModes: order.goods.reload,
    call: () => callStation(station),
    pay: chain.pay,
  }
  // While the purchase is busy the cards are inert, so the mode and the discounts can't be tapped
  // under a running order. The sheets and the progress stay outside the choice between panel and
  // cards, and so are mounted in both cases.
  return (
    <div className={styles.screen}>
      {purchase.failure ? (
        <StartFailPanel
          {...purchase.failure}
          machine={machine}
          showsMachine
          station={station}
          onRestart={purchase.restart}
        />
      ) : (
        <>
          <div className={styles.body} inert={purchase.busy}>
            <StationCard station={station} />
            <ModeCard order={order} onChange={goBack} />
            <DiscountCard order={order} onOpen={open} onLogIn={() => logIn()} />
            <StepAgreement
              agreement={chain.isAgreed}
              isAgreementModalOpened={chain.agreement.isOpen}
              showNoticePopup={chain.switchTick}
              closeAgreementModal={() => chain.agreement.answer()}
              agreeAgreement={() => chain.agreement.answer(true)}
            />
          </div>
          <PayBar button={sureButton(order.state)} onPress={action => actions[action]()} />
        </>
      )}
      <SureSheets
        order={order}
        chain={chain}
        sheet={sheet}
        onClose={() => open(undefined)}
        onLogIn={() => logIn(true)}
      />
      <StartProgress purchase={purchase} />
    </div>
  )
}
