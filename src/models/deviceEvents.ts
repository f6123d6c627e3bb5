import { useEffect, useState } from 'react'
import { type BrokerLogin, getConnectInfoApi } from '@/api/deviceEvents'
import type { Id } from '@/api/records'
import { settings } from '@/constants/settings'
import { tellIfGone } from '@/platform/newVersion'
import { useLatest, usePageInFront, usePageShown } from '@/platform/page'

const topics = { kestro: 'RX_POINT_CHANGE', halvo: 'HV_POINT_CHANGE' } as const

const AFTER_FAILURE = 3000
const AFTER_LOSS = 1000
/** In seconds. A phone that leaves the network isn't told: it only notices that the server no longer answers. */
const KEEPALIVE = 15

interface Subscription {
  service: keyof typeof topics
  stationId: Id
  handleMessageFn: (message: string) => void
  /** Events before this moment were missed, so the page has to read the present state now. */
  onSubscribed?: () => void
  /** The connection is lost. Another one follows, unless the service refuses it. */
  onLost?: () => void
}

/** A QR code may hold any text. With "+", "#" or "/" an id would also subscribe to other devices. */
export const namesTopic = (id: Id | undefined): id is Id => !!id && !/[+#/]/.test(String(id))

export interface MqttRef {
  current?: AbortController
}

/** Undefined when the service refuses; 'offline' when there was no answer, so that the phone can ask again. */
async function askForLogin(): Promise<BrokerLogin | 'offline' | undefined> {
  try {
    return (await getConnectInfoApi()).data ?? undefined
  } catch (failure) {
    return typeof failure === 'object' && failure && 'errMsg' in failure ? 'offline' : undefined
  }
}

/** Resolves when the connection ends, with the milliseconds to wait before the next one. */
async function holdConnection(login: BrokerLogin, subscription: Subscription, signal: AbortSignal) {
  const { host, clientId, username, password } = login
  const { service, stationId, handleMessageFn, onSubscribed } = subscription
  const { connect } = await import('mqtt').catch(tellIfGone)
  if (signal.aborted) return 0
  const scheme = settings.serviceOrigin.startsWith('http:') ? 'ws' : 'wss'
  return new Promise<number>(resolve => {
    let pause = AFTER_FAILURE
    const connection = { keepalive: KEEPALIVE, reconnectPeriod: 0, timerVariant: 'native' } as const
    const client = connect(`${scheme}://${host}/mqtt`, { clientId, username, password, ...connection })
    const end = () => void client.end(true)
    signal.addEventListener('abort', end)
    client.on('error', end)
    client.on('close', () => {
      signal.removeEventListener('abort', end)
      resolve(pause)
    })
    client.on('message', (_topic, payload) => signal.aborted || handleMessageFn(payload.toString()))
    client.on('connect', () =>
      client.subscribe(`${topics[service]}/${stationId}`, error => {
        if (error) return end()
        pause = AFTER_LOSS
        onSubscribed?.()
      }),
    )
  })
}

async function stayConnected(subscription: Subscription, signal: AbortSignal) {
  while (!signal.aborted) {
    const login = await askForLogin()
    if (signal.aborted) return
    if (!login) return subscription.onLost?.()
    const pause =
      login === 'offline' ? AFTER_FAILURE : await holdConnection(login, subscription, signal).catch(() => AFTER_FAILURE)
    if (signal.aborted) return
    subscription.onLost?.()
    await new Promise(resolve => setTimeout(resolve, pause))
  }
}

/** Reconnects with a new login whenever the connection is lost, until the page calls `clearMqtt`. */
export function connectMqtt({ mqttRef, ...subscription }: Subscription & { mqttRef: MqttRef }) {
  clearMqtt(mqttRef)
  mqttRef.current = new AbortController()
  stayConnected(subscription, mqttRef.current.signal)
}

export const clearMqtt = (mqttRef: MqttRef) => mqttRef.current?.abort()

/**
 * Follows the device only while the page is shown, unless `inBackground` is set. Returns whether events arrive;
 * undefined while the first connection is being made.
 */
export function useDeviceEvents({
  service,
  stationId,
  inBackground = false,
  ...handlers
}: Omit<Subscription, 'stationId' | 'onLost'> & { stationId?: Id; inBackground?: boolean }) {
  const [isLive, setLive] = useState<boolean>()
  const [inFront, shown] = [usePageInFront(), usePageShown()]
  const follows = (inBackground ? shown : inFront) && namesTopic(stationId)
  const handleMessageFn = useLatest(handlers.handleMessageFn)
  const onSubscribed = useLatest(() => {
    setLive(true)
    handlers.onSubscribed?.()
  })
  useEffect(() => {
    if (!follows || !stationId) return
    const mqttRef: MqttRef = {}
    const onLost = () => setLive(false)
    connectMqtt({ service, stationId, handleMessageFn, onSubscribed, onLost, mqttRef })
    return () => {
      clearMqtt(mqttRef)
      setLive(undefined)
    }
  }, [follows, service, stationId, handleMessageFn, onSubscribed])
  return isLive
}
