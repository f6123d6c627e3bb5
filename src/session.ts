import { Analytics } from '@/api/analytics'
import { kestroLogin } from '@/api/bayLogin'
import { connectRequest } from '@/api/request'
import { modelRegistry } from '@/models/modelRegistry'
import { logInQuietly, renewSession } from '@/models/quietLogin'
import { createApp } from '@/models/storeFactory'
import { separateSecondPhone } from '../sandbox/phone/secondPhone'

declare const __SANDBOX__: boolean

// Runs while the screens are still on their way: by the time that one stands, the driver is known.

if (__SANDBOX__) separateSecondPhone()

connectRequest({ relogin: renewSession, bayLogin: kestroLogin, logFailure: Analytics.onFailure })
createApp({ models: modelRegistry, onError: console.error })
// the app doesn't start inside itself; whoever needs the driver meets what fails
if (!window.frameElement) logInQuietly().catch(() => undefined)
