import { Analytics } from '@/api/analytics'
import { kestroLogin } from '@/api/bayLogin'
import { connectRequest } from '@/api/request'
import { connectKinds } from '@/buying/payment/PurchaseWatch'
import { recallPurchases } from '@/buying/payment/purchases'
import { modelRegistry } from '@/models/modelRegistry'
import { logInQuietly, renewSession } from '@/models/quietLogin'
import { createApp } from '@/models/storeFactory'
import { startDevice } from '@/platform/device'
import { startPageStack, topPage } from '@/platform/pageStack'
import { AppRoot } from './AppRoot'
import { initApp } from './initApp'
import { findPage } from './pageRegistry'
import { presentAddress } from './pageTable'
import { reportPages } from './reportPages'
import './global.css'

/** Completes with the first page at hand. The order matters: pages may use the store while their modules load. */
export async function startApp() {
  startDevice()
  initApp().catch(() => undefined)
  connectRequest({
    relogin: renewSession,
    bayLogin: kestroLogin,
    logFailure: Analytics.onFailure,
  })
  const { dispatch } = createApp({ models: modelRegistry, onError: console.error })
  // what the first screen asks for needs a session
  logInQuietly().catch(() => undefined)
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
