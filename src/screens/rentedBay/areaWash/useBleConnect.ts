/*
 * Ties a bay link to the life of a React component. An effect builds one link for each name and
 * keeps it in a ref, and begin() checks the permission before it searches. The stage comes back as
 * state, which sets off the messages to the driver, while commands go to whatever link the ref
 * holds.
 */
import { useCallback, useEffect, useReducer, useRef, useState } from 'react'
import { getBluetooth } from '@/platform/bluetooth'
import { showModal, showToast } from '@/platform/dialogs'
import { useLatest, usePageForeground } from '@/platform/page'
import { mayStartBluetooth } from '@/platform/permissions'
import type { AreaCommand, AreaFrame } from './areaFrames'
import { type BayLink, createBayLink } from './bayLink'
import type { LinkStage } from './connection'

interface LinkOf {
  /** The controller's Bluetooth name; undefined while the driver may not use it. */
  name?: string
  isWashing: boolean
  isStillOurs: () => Promise<boolean>
  onFrame: (frame: AreaFrame) => void
  onAuthorized: (isAuthorized: boolean) => void
}

/**
 * Offers a button that switches Bluetooth on only where the central has `enable`; elsewhere there
 * is just a confirmation.
 */
const askToSwitchOn = (isWashing: boolean) => {
  const central = getBluetooth()
  return showModal({
    passes: isWashing,
    content: '请开启手机蓝牙',
    showCancel: !!central.enable,
    confirmText: central.enable ? '打开' : '确定',
    success: ({ confirm }) => confirm && central.enable?.().catch(() => undefined),
  })
}

export function useBleConnect({ name, isWashing, ...handlers }: LinkOf) {
  const [stage, setStage] = useState<LinkStage>('idle')
  const link = useRef<BayLink>(undefined)
  const onFrame = useLatest(handlers.onFrame)
  const onAuthorized = useLatest(handlers.onAuthorized)
  const isStillOurs = useLatest(handlers.isStillOurs)

  const begin = useCallback(
    async (canAsk: boolean) => {
      // Taken before the wait for the permission, so a late answer goes to the link it was asked
      // for.
      const own = link.current
      if (!name || !own) return
      const mayStart = await mayStartBluetooth(canAsk)
      onAuthorized(mayStart)
      if (mayStart) await own.search(name)
    },
    [name, onAuthorized],
  )
  useEffect(() => {
    if (!name) return
    const own = createBayLink({ central: getBluetooth(), onStage: setStage, onFrame, isStillOurs })
    // Has to be set before begin(), which returns at once without a link in the ref.
    link.current = own
    begin(true)
    // Runs when the name changes or goes away, and on unmounting. The ref is emptied first, so
    // that no new command reaches a link that is ending. The stage is reset by hand, because a
    // closed connection reports no more stages.
    return () => {
      link.current = undefined
      setStage('idle')
      own.end()
    }
  }, [name, begin, onFrame, isStillOurs])
  // the driver may have changed the phone's settings; this asks nothing, because the phone's questions end here, too
  usePageForeground(() => void (stage === 'connected' || begin(false)))

  useEffect(() => {
    if (stage === 'connected') showToast('蓝牙已连接')
    // an iPhone's driver has perhaps refused only now
    if (stage === 'none') mayStartBluetooth(false).then(onAuthorized)
  }, [stage, onAuthorized])
  // The count itself is never shown. It only makes the effect below run again when the driver taps
  // while the stage stays 'off'.
  const [taps, tap] = useReducer((count: number) => count + 1, 0)
  // biome-ignore lint/correctness/useExhaustiveDependencies: each tap asks again
  useEffect(() => (stage === 'off' ? askToSwitchOn(isWashing) : undefined), [stage, isWashing, taps])

  // Being async, it turns a missing link into a rejection, so callers can fall back with catch, as
  // the pause does when it goes through the service instead.
  const linked = async (run: (own: BayLink) => Promise<void>) => {
    if (!link.current) throw new Error('no link')
    await run(link.current)
  }
  return {
    stage,
    isConnected: stage === 'connected',
    // While Bluetooth is off a scan would be useless, so the question comes up again. Otherwise
    // the tap starts a scan, unless one runs or the link is up.
    connect() {
      if (stage === 'off') tap()
      else link.current?.searchByTap()
    },
    send: (command: AreaCommand) => linked(own => own.send(command)),
    start: (...wash: Parameters<BayLink['start']>) => linked(own => own.start(...wash)),
    halt: (command: 'pause' | 'reset') => linked(own => own.halt(command)),
    enable: useCallback(() => link.current?.enable(), []),
  }
}

export type BleConnection = ReturnType<typeof useBleConnect>
