/*
 * Draws the button that starts or pauses water or foam on the chosen areas. It reads the shared
 * task to tell whether its action is running, being sent or resting after a stop, and leaves the
 * press itself to onPress.
 */
import { IconBubble, IconDropletFilled, IconPlayerPauseFilled } from '@tabler/icons-react'
import { useRestAfterStop } from '@/machine/state/useRestAfterStop'
import styles from './areaWash.module.css'
import type { AreaAction, AreaTask } from './useAreaTask'

const looks = { water: { text: '冲水', Icon: IconDropletFilled }, bubble: { text: '泡沫', Icon: IconBubble } }

/** In milliseconds. Short, because drivers go from area to area and pay by the minute. */
const REST = 3000

interface ActionButtonProps {
  action: AreaAction
  task: AreaTask
  onPress: (action: AreaAction) => void
}

export function ActionButton({ action, task, onPress }: ActionButtonProps) {
  const { text, Icon } = looks[action]
  // When it is unknown what runs, both buttons show as running, so the driver can pause with
  // either.
  const isRunning = task.running === action || task.isUnknown
  const isSending = task.sending === action
  // Sending counts as well, so the step from sending to running isn't taken for a stop.
  const stops = isRunning || isSending
  const rests = useRestAfterStop(stops, REST)
  // Running wins over ready, and ready needs at least one chosen area.
  const look = isRunning ? styles.running : task.chosen.length > 0 ? styles.ready : ''
  return (
    <button
      type="button"
      className={`${styles.action} ${styles[action]} ${look}`}
      aria-pressed={isRunning}
      aria-busy={isSending || rests}
      disabled={rests}
      data-every-tap={stops || undefined}
      onClick={() => onPress(action)}
    >
      {isSending || rests ? (
        <span className="spinner" />
      ) : isRunning ? (
        <IconPlayerPauseFilled aria-hidden />
      ) : (
        <Icon stroke={1.8} aria-hidden />
      )}
      {text}
    </button>
  )
}
