import { Analytics } from '@/api/analytics'
import { kestroLogin } from '@/api/bayLogin'
import { connectRequest } from '@/api/request'
import { modelRegistry } from '@/models/modelRegistry'
import { logInQuietly, renewSession } from '@/models/quietLogin'
import { createApp } from '@/models/storeFactory'
import { separateSecondPhone } from '../sandbox/phone/secondPhone'

declare const __SANDBOX__: boolean

// This runs while the screens are still loading, so that the driver is known when the first one shows.

if (__SANDBOX__) separateSecondPhone()

connectRequest({ relogin: renewSession, bayLogin: kestroLogin, logFailure: Analytics.onFailure })
createApp({ models: modelRegistry, onError: console.error })
// not in a frame of the app itself, where it doesn't start; screens that need the driver notice a failed login
if (!window.frameElement) logInQuietly().catch(() => undefined)
