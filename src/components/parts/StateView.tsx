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
import { failureText } from '@/api/answer'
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

/** As `useLoad` gives it back. */
export interface FailedLoad {
  failure: unknown
  reload: () => unknown
}

export interface StateViewProps {
  /** A failed load is offered again, and is repeated by itself once the network is back. */
  cause: keyof typeof icons | FailedLoad
  picture?: string
  title: string
  /** Where the service says why it has refused, its words replace this, unless the title already says them. */
  detail?: ReactNode
  action?: StateAction
  back?: StateAction
  isPart?: boolean
  children?: ReactNode
}

export function StateView({ cause, picture, title, detail, back, isPart, children, ...way }: StateViewProps) {
  const load = typeof cause === 'object' ? cause : undefined
  const Icon = icons[typeof cause === 'object' ? 'offline' : cause]
  const [isTrying, setTrying] = useState(false)
  useRetry(!!load, async () => {
    setTrying(true)
    try {
      await load?.reload()
    } finally {
      setTrying(false)
    }
  })
  const reason = failureText(load?.failure, '')
  const text = reason === title ? undefined : reason || detail
  // other parts of the page may have failed with this one
  const action: StateAction | undefined = load ? { text: '重试', run: retryFailed } : way.action
  return (
    <div className={`${styles.view} ${isPart ? styles.part : ''}`}>
      {picture ? <img src={picture} alt="" /> : <Icon stroke={1.2} aria-hidden />}
      <h2>{title}</h2>
      {text && <p>{text}</p>}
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
