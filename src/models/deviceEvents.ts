import { useEffect, useState } from 'react'
import { type BrokerLogin, getConnectInfoApi } from '@/api/deviceEvents'
import type { Id } from '@/api/records'
import { settings } from '@/constants/settings'
import { tellIfGone } from '@/platform/newVersion'
import { useLatest, usePageInFront, usePageShown } from '@/platform/page'

const topics = { kestro: 'RX_POINT_CHANGE', halvo: 'HV_POINT_CHANGE' } as const

const AFTER_FAILURE = 3000
const AFTER_LOSS = 1000
/** Seconds between two signs of life: a phone that drives out of reach gets no word of it. */
const KEEPALIVE = 15

interface Subscription {
  service: keyof typeof topics
  /** The device or station whose events the page follows. */
  stationId: Id
  handleMessageFn: (message: string) => void
  /** What happened before this moment only a read can tell. */
  onSubscribed?: () => void
  /** There is no connection, and perhaps a later one. */
  onLost?: () => void
}

/** Whether an id may name a live topic: with these signs, one from a code could name other devices' topics too. */
export const namesTopic = (id: Id | undefined): id is Id => !!id && !/[+#/]/.test(String(id))

/** Where a page keeps its connection. */
export interface MqttRef {
  current?: AbortController
}

/** Nothing when the service refuses; a phone without a network may ask again. */
async function askForLogin(): Promise<BrokerLogin | 'offline' | undefined> {
  try {
    return (await getConnectInfoApi()).data ?? undefined
  } catch (failure) {
    return typeof failure === 'object' && failure && 'errMsg' in failure ? 'offline' : undefined
  }
}

/** One connection, from its start to its loss; completes with the pause that the next one has to keep. */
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

/** Follows a device until the page clears the connection; lost ones are made again with a new login. */
export function connectMqtt({ mqttRef, ...subscription }: Subscription & { mqttRef: MqttRef }) {
  clearMqtt(mqttRef)
  mqttRef.current = new AbortController()
  stayConnected(subscription, mqttRef.current.signal)
}

/** Ends the page's connection, also one that is still being made or waited for. */
export const clearMqtt = (mqttRef: MqttRef) => mqttRef.current?.abort()

/**
 * Follows a device while the driver sees the page, or also while the app is in the background. Without an id it waits.
 * Tells whether the events come; nothing while the first connection is being made.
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
