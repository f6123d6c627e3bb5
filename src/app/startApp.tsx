import { connectKinds } from '@/buying/payment/PurchaseWatch'
import { recallPurchases } from '@/buying/payment/purchases'
import { getDispatch } from '@/models/storeFactory'
import { startDevice } from '@/platform/device'
import { connectDialogs } from '@/platform/dialogs'
import { appEventCenter } from '@/platform/eventCenter'
import { tellIfGone } from '@/platform/newVersion'
import { startPageStack, topPage } from '@/platform/pageStack'
import { heedDoubleTaps } from '@/platform/taps'
import { AppRoot } from './AppRoot'
import { initApp } from './initApp'
import { findPage, holdsMachine } from './pageRegistry'
import { presentAddress } from './pageTable'
import { reportPages } from './reportPages'
import './global.css'

/** Resolves with null if everything is being loaded again. */
export async function startApp() {
  startDevice()
  heedDoubleTaps()
  initApp().catch(() => undefined)
  const dispatch = getDispatch()
  dispatch({ type: 'settingModel/readStored' })
  connectKinds(() => import('./purchaseKinds').catch(tellIfGone))
  recallPurchases()
  // for a driver who signs in again later
  appEventCenter().on('logout', recallPurchases)
  connectDialogs(holdsMachine)
  startPageStack(presentAddress)
  const firstPage = findPage(topPage()?.path ?? '')?.load?.()
  reportPages()
  dispatch({ type: 'systemInfoModel/getCustomerConfig' }).catch(() => undefined)
  try {
    await firstPage
  } catch {
    // a script that the page's own HTML waits for in vain can't be imported any more, so everything is loaded again
    if (window.offerRetry) {
      window.offerRetry()
      return null
    }
  }
  return <AppRoot />
}
