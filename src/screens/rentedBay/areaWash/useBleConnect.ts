import { useCallback, useEffect, useRef, useState } from 'react'
import { getBluetooth } from '@/platform/bluetooth'
import { showModal, showToast } from '@/platform/dialogs'
import { useLatest, usePageForeground } from '@/platform/page'
import { requestPermissionBluetooth } from '@/platform/permissions'
import type { AreaFrame } from './areaFrames'
import { type BayLink, createBayLink, type LinkStage } from './bayLink'

interface LinkOf {
  /** Under which the controller can be found; absent until it is known. */
  name?: string
  isStillOurs: () => Promise<boolean>
  onFrame: (frame: AreaFrame) => void
  /** The phone doesn't let the app use Bluetooth. */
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

/** The link to a bay's controller, from the opening of the page to its end. */
export function useBleConnect({ name, ...handlers }: LinkOf) {
  const [stage, setStage] = useState<LinkStage>('idle')
  const link = useRef<BayLink>(undefined)
  const onFrame = useLatest(handlers.onFrame)
  const onUnauthorized = useLatest(handlers.onUnauthorized)
  const isStillOurs = useLatest(handlers.isStillOurs)

  useEffect(() => {
    const own = createBayLink({ central: getBluetooth(), onStage: setStage, onFrame, isStillOurs })
    link.current = own
    return () => void own.end()
  }, [onFrame, isStillOurs])

  const begin = useCallback(async () => {
    if (!name) return
    const permission = await requestPermissionBluetooth()
    if (permission === 'unavailable') link.current?.refuse()
    else if (permission === 'granted') await link.current?.search(name)
    else onUnauthorized()
  }, [name, onUnauthorized])
  useEffect(() => void begin(), [begin])
  // the driver may have been to the settings
  usePageForeground(() => void (stage === 'connected' || begin()))

  useEffect(() => {
    if (stage === 'off') askToSwitchOn()
    if (stage === 'connected') showToast('蓝牙已连接')
  }, [stage])

  return {
    stage,
    isConnected: stage === 'connected',
    connect: () => (stage === 'off' ? askToSwitchOn() : link.current?.searchByTap()),
    sendCommand: useCallback<BayLink['send']>(
      async command => (link.current ? link.current.send(command) : undefined),
      [],
    ),
    enable: useCallback(() => link.current?.enable(), []),
  }
}

export type BleConnection = ReturnType<typeof useBleConnect>
