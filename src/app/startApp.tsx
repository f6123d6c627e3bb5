import { Analytics } from '@/api/analytics'
import { kestroLogin } from '@/api/bayLogin'
import { connectRequest } from '@/api/request'
import { connectKinds } from '@/buying/payment/PurchaseWatch'
import { recallPurchases } from '@/buying/payment/purchases'
import { modelRegistry } from '@/models/modelRegistry'
import { logInQuietly, renewSession } from '@/models/quietLogin'
import { createApp } from '@/models/storeFactory'
import { startDevice } from '@/platform/device'
import { startPageStack } from '@/platform/pageStack'
import { AppRoot } from './AppRoot'
import { initApp } from './initApp'
import { reportPages } from './reportPages'
import './global.css'

/** The order matters: pages may use the store while their modules load. */
export function startApp() {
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
  startPageStack()
  reportPages()
  dispatch({ type: 'systemInfoModel/getCustomerConfig' }).catch(() => undefined)
  return <AppRoot />
}
