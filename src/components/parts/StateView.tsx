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
import { type ReactNode, useEffect } from 'react'
import { myNetInfo } from '@/platform/network'
import { useLatest } from '@/platform/page'
import { Button } from './Button'
import styles from './stateView.module.css'

const icons = {
  /** No answer came. */
  offline: IconCloudOff,
  /** There is nothing here. */
  empty: IconMoodEmpty,
  notFound: IconSearchOff,
  /** Not at this hour. */
  closed: IconClockPause,
  /** There is a newer version of it. */
  replaced: IconRefresh,
  /** Something is out of order. */
  broken: IconTool,
  /** For drivers who have signed in. */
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
  /** Address of a drawing in place of the icon. */
  picture?: string
  title: string
  /** What the driver can expect or do. */
  detail?: ReactNode
  /** The way on. */
  action?: StateAction
  /** The way on is to try again; without an answer that also happens by itself once the network is back. */
  retry?: () => void
  /** The way out. */
  back?: StateAction
  /** Inside a page instead of in its place. */
  isPart?: boolean
  children?: ReactNode
}

/** Says why there is nothing to see, and what to do about it. */
export function StateView({ cause, picture, title, detail, retry, back, isPart, children, ...way }: StateViewProps) {
  const Icon = icons[cause]
  const waits = cause === 'offline' && !!retry
  const tryAgain = useLatest(() => retry?.())
  useEffect(
    () => (waits ? myNetInfo.addEventListener(({ isConnected }) => isConnected && tryAgain()) : undefined),
    [waits, tryAgain],
  )
  const action: StateAction | undefined = retry ? { text: '重试', run: retry } : way.action
  return (
    <div className={`${styles.view} ${isPart ? styles.part : ''}`}>
      {picture ? <img src={picture} alt="" /> : <Icon stroke={1.2} aria-hidden />}
      <h2>{title}</h2>
      {detail && <p>{detail}</p>}
      {action && (
        <Button disabled={action.disabled} onClick={action.run}>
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
