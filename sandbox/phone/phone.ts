/*
 * Puts together the native shell of the simulated phone. Calls that only need to be noticed go
 * through recorder into a shared queue, which tellDesk sends to the desk in batches. Calls that
 * need an answer, such as payments or sharing, are handled by the imported functions.
 */
import type { NativeShell } from '../../src/platform/native'
import { authorizeInWechat } from './authorize'
import { sandboxBluetooth } from './bluetooth'
import { sandboxInstaller } from './installer'
import { locateWithDesk } from './locate'
import { shareInWechat } from './share'
import { payInMiniProgram, payWithAlipay, payWithWechat } from './wallets'

/** The app makes ten such calls when it starts. Sent one by one, they would hold up its own requests. */
const SOON = 300
const calls: object[] = []

function tellDesk() {
  // splice empties the queue while reading it, so the timer and the pagehide listener never send
  // the same call twice.
  const told = calls.splice(0)
  if (told.length) navigator.sendBeacon('/phone/calls', new Blob([JSON.stringify(told)], { type: 'application/json' }))
}

function record(sdk: string, call: string, ...values: unknown[]) {
  // Only the first call in an empty queue starts the timer; those that follow within 300 ms travel
  // with it.
  if (calls.length === 0) setTimeout(tellDesk, SOON)
  calls.push({ sdk, call, values })
}

const recorder =
  (sdk: string, call: string) =>
  (...values: unknown[]) =>
    record(sdk, call, ...values)

export function sandboxPhone(): NativeShell {
  // Sends what is still waiting when the page goes away before the timer fires. A beacon, unlike
  // an ordinary request, outlives its page.
  addEventListener('pagehide', tellDesk)
  locateWithDesk()
  return {
    ...sandboxBluetooth(),
    analytics: {
      onEventObject: recorder('analytics', 'event'),
      onPageStart: recorder('analytics', 'pageStart'),
      onPageEnd: recorder('analytics', 'pageEnd'),
      profileSignInWithPUID: recorder('analytics', 'signIn'),
      profileSignOff: recorder('analytics', 'signOff'),
    },
    push: {
      registerRemoteNotification: recorder('push', 'register'),
      setUserId: recorder('push', 'setUserId'),
      sendStoreMessagesToJs: recorder('push', 'sendStored'),
      indexComponentDidmount: recorder('push', 'mainPageUp'),
      indexComponentUnmount: recorder('push', 'mainPageGone'),
      // Push messages arrive as window messages. Those from another origin or without a
      // notificationType are ignored, as other scripts may use the same channel.
      listen(receive) {
        const hear = ({ data, origin }: MessageEvent) => {
          if (origin === location.origin && data?.notificationType) receive(data)
        }
        addEventListener('message', hear)
        // Removal works only with the very function that was added, hence the constant hear.
        return () => removeEventListener('message', hear)
      },
    },
    wechat: {
      // The recorder returns nothing, so the async wrapper supplies the promise.
      registerApp: async () => recorder('wechat', 'registerApp')(),
      isInstalled: async () => true,
      authorize: authorizeInWechat,
      pay: payWithWechat,
      shareMiniProgram: shareInWechat,
      launchMiniProgram: payInMiniProgram,
    },
    alipay: { pay: payWithAlipay },
    map: { start: recorder('map', 'start') },
    packages: sandboxInstaller,
    splash: { hide: recorder('splash', 'hide') },
    bundleId: () => 'com.example.carwash',
  }
}
