import {
  IconCameraOff,
  IconClockPause,
  IconCloudOff,
  IconHandStop,
  IconMoodEmpty,
  IconRefresh,
  IconSearchOff,
  IconTool,
  type Icon as IconType,
  IconUserCircle,
} from '@tabler/icons-react'
import { type ReactNode, useEffect, useState } from 'react'
import { myNetInfo } from '@/platform/network'
import { useLatest } from '@/platform/page'
import { Button } from './Button'
import styles from './stateView.module.css'

const icons = {
  offline: IconCloudOff,
  empty: IconMoodEmpty,
  notFound: IconSearchOff,
  closed: IconClockPause,
  replaced: IconRefresh,
  broken: IconTool,
  guest: IconUserCircle,
  stopped: IconHandStop,
  noCamera: IconCameraOff,
} satisfies Record<string, IconType>

interface StateAction {
  text: string
  run: () => void
  disabled?: boolean
}

export interface StateViewProps {
  cause: keyof typeof icons
  picture?: string
  title: string
  detail?: ReactNode
  action?: StateAction
  /** Shows a button "重试". After a failure of the network this also runs by itself once the phone is online again. */
  retry?: () => unknown
  back?: StateAction
  isPart?: boolean
  children?: ReactNode
}

export function StateView({ cause, picture, title, detail, retry, back, isPart, children, ...way }: StateViewProps) {
  const Icon = icons[cause]
  const waits = cause === 'offline' && !!retry
  const [isTrying, setTrying] = useState(false)
  const tryAgain = useLatest(async () => {
    setTrying(true)
    try {
      await retry?.()
    } finally {
      setTrying(false)
    }
  })
  useEffect(
    () => (waits ? myNetInfo.addEventListener(({ isConnected }) => isConnected && tryAgain()) : undefined),
    [waits, tryAgain],
  )
  const action: StateAction | undefined = retry ? { text: '重试', run: tryAgain } : way.action
  return (
    <div className={`${styles.view} ${isPart ? styles.part : ''}`}>
      {picture ? <img src={picture} alt="" /> : <Icon stroke={1.2} aria-hidden />}
      <h2>{title}</h2>
      {detail && <p>{detail}</p>}
      {action && (
        <Button busy={isTrying} disabled={action.disabled} onClick={action.run}>
          {action.text}
        </Button>
      )}
      {back && (
        <Button look="quiet" onClick={back.run}>
          {back.text}
        </Button>
      )}
      {children}
    </div>
  )
}
