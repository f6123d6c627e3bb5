/*
 * Prepares the step from choosing a wash to confirming it. Login, price, the machine's gates and
 * the store's consent are read side by side and condensed into one button by nextStep. A tap on it
 * logs in, reloads, checks again or goes on; going on keeps the choice and then opens either the
 * consent sheet or the confirmation page.
 */
import { useEffect, useState } from 'react'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import type { StationOfMachine } from '@/models/machineStation'
import { useDriver } from '@/models/useDriver'
import { withDriver } from '@/models/withDriver'
import { navigateTo } from '@/platform/navigation'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { A0Variant } from '@/running/inBay'
import { type BayChoice, keepChoice } from './bayChoice'
import { type BayTime, loadBayTime } from './bayGoods'
import { type NextAction, nextStep } from './nextStep'
import { useStoreConsent } from './useStoreConsent'
import { useWashPurchase } from './useWashPurchase'

interface ReadyAt {
  deviceNo: string
  variant: A0Variant
  station?: StationOfMachine
  isBack: boolean
  /**
   * May return undefined, and then going on does nothing.
   */
  choose: (time: BayTime) => BayChoice | undefined
}

export function useBayReady({ deviceNo, variant, station: found, isBack, choose }: ReadyAt) {
  const { userId, isSettled } = useDriver()
  // Held back until the login has settled, so that purchase and consent don't start before it is
  // known who the driver is. The price is loaded by `found` instead and needn't wait.
  const station = isSettled ? found : undefined
  const time = useLoad(found && deviceNo, () => loadBayTime(deviceNo))
  // this also continues a wash that the driver paid for before the app was closed
  const { gates } = useWashPurchase({ station, deviceNo, variant, userId, onOutdated: time.reload })

  const asksAll = variant === A0Variant.timed
  // The store is asked only once the gates are open, and for a guest only where `asksAll` holds.
  const mayLink = gates.isOpen && (userId || asksAll)
  const consent = useStoreConsent({ station: mayLink ? station : undefined, deviceNo, isBack, asksAll })
  const [asks, setAsks] = useState(false)
  const whenOnTop = useWhenOnTop()

  const confirmOrder = () => navigateTo(pages.inBay.confirm({ deviceNo }))
  const goOn = useLatest(() => {
    const choice = time.data && choose(time.data)
    if (!choice) return
    // Kept before either way forward, because the address of the confirmation page carries only
    // the machine's number.
    keepChoice(deviceNo, choice)
    if (consent.isMissing) setAsks(true)
    else confirmOrder()
  })
  // Open gates still count as 'checking' until the consent is checked. So 'goOn' isn't offered
  // before `isMissing` can be relied on.
  const button = nextStep({
    signedIn: isSettled ? !!userId : undefined,
    price: time.data ? 'known' : time.failed ? 'missing' : 'loading',
    machine: gates.isOpen && !consent.isChecked ? 'checking' : gates.state,
  })

  // after the login the app goes on by itself, since the driver has tapped the button already
  const [goesOn, setGoesOn] = useState(false)
  // Right after the login the price or the gates may still be loading, so the wish to go on waits
  // until the button offers it.
  const mayGoOn = goesOn && button.action === 'goOn'
  useEffect(() => {
    if (!mayGoOn) return
    // Cleared first, or the page would go on again by itself the next time the button returns to
    // 'goOn'.
    setGoesOn(false)
    goOn()
  }, [mayGoOn, goOn])

  const actions: Record<NextAction, () => void> = {
    logIn: () => void withDriver(() => setGoesOn(true)),
    reload: time.reload,
    checkMachine: gates.checkAgain,
    goOn,
  }
  return {
    station,
    userId,
    time,
    notice: gates.notice,
    button,
    press: (action: NextAction) => actions[action](),
    consent: {
      show: asks,
      busy: consent.isAgreeing,
      onClose: () => setAsks(false),
      async onSubmit() {
        // After a refusal the sheet stays open, and the driver can try again or close it.
        if (!(await consent.agree())) return
        setAsks(false)
        whenOnTop(confirmOrder)
      },
    },
  }
}
