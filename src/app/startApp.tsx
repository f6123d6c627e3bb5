import { connectKinds } from '@/buying/payment/PurchaseWatch'
import { recallPurchases } from '@/buying/payment/purchases'
import { getDispatch } from '@/models/storeFactory'
import { startDevice } from '@/platform/device'
import { startPageStack, topPage } from '@/platform/pageStack'
import { AppRoot } from './AppRoot'
import { initApp } from './initApp'
import { findPage } from './pageRegistry'
import { presentAddress } from './pageTable'
import { reportPages } from './reportPages'
import './global.css'

/** Completes with the first page at hand. */
export async function startApp() {
  startDevice()
  initApp().catch(() => undefined)
  const dispatch = getDispatch()
  dispatch({ type: 'settingModel/readStored' })
  connectKinds(() => import('./purchaseKinds'))
  recallPurchases()
  startPageStack(presentAddress)
  const firstPage = findPage(topPage()?.path ?? '')?.load?.()
  reportPages()
  dispatch({ type: 'systemInfoModel/getCustomerConfig' }).catch(() => undefined)
  // the page says itself that it can't be fetched
  await firstPage?.catch(() => undefined)
  return <AppRoot />
}
