import { useState } from 'react'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import type { StationOfMachine } from '@/models/machineStation'
import { useDriver } from '@/models/useDriver'
import { navigateTo } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import { A0Variant } from '@/running/inBay'
import { type BayChoice, keepChoice } from './bayChoice'
import { loadBayTime } from './bayGoods'
import { type NextAction, nextStep } from './nextStep'
import { useStoreConsent } from './useStoreConsent'
import { useWashPurchase } from './useWashPurchase'

interface ReadyAt {
  deviceNo: string
  variant: A0Variant
  station?: StationOfMachine
  /** The driver has come back from a web page. */
  isBack: boolean
}

/** Everything before the order at a bay whose time is sold: who comes, whether the bay is free, and what it costs. */
export function useBayReady({ deviceNo, variant, station: found, isBack }: ReadyAt) {
  const { userId, isSettled } = useDriver()
  const station = isSettled ? found : undefined
  const time = useLoad(found && deviceNo, () => loadBayTime(deviceNo))
  // goes on with a wash that was paid for before the app was left
  const { gates } = useWashPurchase({ station, deviceNo, variant, userId, onOutdated: time.reload })

  const asksAll = variant === A0Variant.timed
  const mayLink = gates.isOpen && (userId || asksAll)
  const consent = useStoreConsent({ station: mayLink ? station : undefined, deviceNo, isBack, asksAll })
  const [asks, setAsks] = useState(false)
  const whenOnTop = useWhenOnTop()

  const confirmOrder = () => navigateTo(pages.inBay.confirm({ deviceNo }))
  function goOn(choice: BayChoice) {
    keepChoice(deviceNo, choice)
    if (consent.isMissing) setAsks(true)
    else confirmOrder()
  }

  return {
    station,
    userId,
    time,
    notice: gates.notice,
    button: nextStep({
      signedIn: isSettled ? !!userId : undefined,
      price: time.data ? 'known' : time.failed ? 'missing' : 'loading',
      machine: gates.isOpen && !consent.isChecked ? 'checking' : gates.state,
    }),
    /** What the button does; `choose` gives the driver's choice, or nothing while it is incomplete. */
    press(action: NextAction, choose: () => BayChoice | undefined) {
      if (action === 'logIn') return navigateTo(pages.login())
      if (action === 'reload') return time.reload()
      if (action === 'checkMachine') return gates.checkAgain()
      const choice = choose()
      if (choice) goOn(choice)
    },
    consent: {
      show: asks,
      busy: consent.isAgreeing,
      onClose: () => setAsks(false),
      async onSubmit() {
        if (!(await consent.agree())) return
        setAsks(false)
        whenOnTop(confirmOrder)
      },
    },
  }
}
