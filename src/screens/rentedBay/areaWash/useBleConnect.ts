import { useCallback, useEffect, useRef, useState } from 'react'
import { getBluetooth } from '@/platform/bluetooth'
import { showModal, showToast } from '@/platform/dialogs'
import { useLatest, usePageForeground } from '@/platform/page'
import { requestPermissionBluetooth } from '@/platform/permissions'
import type { AreaCommand, AreaFrame } from './areaFrames'
import { type BayLink, createBayLink } from './bayLink'
import type { LinkStage } from './connection'

interface LinkOf {
  /** The controller's Bluetooth name; undefined while the driver may not use it. */
  name?: string
  isStillOurs: () => Promise<boolean>
  onFrame: (frame: AreaFrame) => void
  onUnauthorized: () => void
}

const askToSwitchOn = () => {
  const { enable } = getBluetooth()
  showModal({
    content: '请开启手机蓝牙',
    showCancel: !!enable,
    confirmText: enable ? '打开' : '确定',
    success: ({ confirm }) => confirm && enable?.(),
  })
}

export function useBleConnect({ name, ...handlers }: LinkOf) {
  const [stage, setStage] = useState<LinkStage>('idle')
  const link = useRef<BayLink>(undefined)
  const onFrame = useLatest(handlers.onFrame)
  const onUnauthorized = useLatest(handlers.onUnauthorized)
  const isStillOurs = useLatest(handlers.isStillOurs)

  const begin = useCallback(async () => {
    const own = link.current
    if (!name || !own) return
    const permission = await requestPermissionBluetooth()
    if (permission === 'unavailable') own.refuse()
    else if (permission === 'granted') await own.search(name)
    else onUnauthorized()
  }, [name, onUnauthorized])
  useEffect(() => {
    if (!name) return
    const own = createBayLink({ central: getBluetooth(), onStage: setStage, onFrame, isStillOurs })
    link.current = own
    begin()
    return () => {
      link.current = undefined
      setStage('idle')
      own.end()
    }
  }, [name, begin, onFrame, isStillOurs])
  // the driver may have changed the phone's settings
  usePageForeground(() => void (stage === 'connected' || begin()))

  useEffect(() => {
    if (stage === 'off') askToSwitchOn()
    if (stage === 'connected') showToast('蓝牙已连接')
  }, [stage])

  const linked = async (run: (own: BayLink) => Promise<void>) => {
    if (!link.current) throw new Error('no link')
    await run(link.current)
  }
  return {
    stage,
    isConnected: stage === 'connected',
    connect: () => (stage === 'off' ? askToSwitchOn() : link.current?.searchByTap()),
    send: (command: AreaCommand) => linked(own => own.send(command)),
    start: (...wash: Parameters<BayLink['start']>) => linked(own => own.start(...wash)),
    halt: (command: 'pause' | 'reset') => linked(own => own.halt(command)),
    enable: useCallback(() => link.current?.enable(), []),
  }
}

export type BleConnection = ReturnType<typeof useBleConnect>
