import { useEffect, useState } from 'react'
import { plateRightToBind } from '@/buying/discounts/boundRights'
import { pages } from '@/constants/pages'
import { enum_micro_pay } from '@/constants/payment'
import { navigateTo } from '@/platform/navigation'
import type { ScreenOrder } from './orderScreen'
import type { PayAction } from './orderView'

export type Sheet = 'coupons' | 'rights' | 'payment' | 'bind' | 'points' | 'photo' | 'info'

export function useInBaySheet({ prices, plate, login, notice, checkMachine, buy, discounts }: ScreenOrder) {
  const [sheet, open] = useState<Sheet>()
  const [wasAsked, setAsked] = useState(false)
  const isClosed = !!notice
  useEffect(() => {
    if (isClosed) open(undefined)
  }, [isClosed])
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list of wallets covers the price, so a new one closes it
  useEffect(() => open(now => (now === 'payment' ? undefined : now)), [prices.total])
  const toBind = plateRightToBind(discounts.rights.offered, plate, discounts.rights.chosen)

  function pay() {
    // the machine may have been taken since the page opened; the answer comes while the driver chooses a wallet
    checkMachine()
    if (!(prices.total > 0)) return buy(enum_micro_pay.WXPAY_APP)
    // a driver who doesn't want to bind the plate is asked only once, and can pay all the same
    open(toBind && !wasAsked ? 'bind' : 'payment')
    setAsked(!!toBind)
  }
  const actions: Record<PayAction, () => void> = {
    logInAgain: login.reload,
    openLogin: () => navigateTo(pages.login()),
    checkMachine,
    pay,
  }
  return { sheet, open, close: () => open(undefined), toBind, press: (action: PayAction) => actions[action]() }
}
