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
import { type ReactNode, useState } from 'react'
import { useRetry } from '@/loading/useRetry'
import { retryFailed } from '@/platform/retries'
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
  /** Shows a button "重试". After a failure of the network this also runs by itself once the network is back. */
  retry?: () => unknown
  back?: StateAction
  isPart?: boolean
  children?: ReactNode
}

export function StateView({ cause, picture, title, detail, retry, back, isPart, children, ...way }: StateViewProps) {
  const Icon = icons[cause]
  const [isTrying, setTrying] = useState(false)
  async function tryAgain() {
    setTrying(true)
    try {
      await retry?.()
    } finally {
      setTrying(false)
    }
  }
  const isOffline = cause === 'offline'
  useRetry(isOffline && !!retry, tryAgain)
  // other parts of the page may have failed with this one
  const action: StateAction | undefined = retry ? { text: '重试', run: isOffline ? retryFailed : tryAgain } : way.action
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
