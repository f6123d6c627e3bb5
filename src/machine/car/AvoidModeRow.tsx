/*
 * Shows the current roof mode as a row that opens the choice, or nothing at a machine for which
 * `useAvoidMode` doesn't offer it.
 */
import { ListRow } from '@/components/parts/ListRow'
import styles from './avoidMode.module.css'
import type { useAvoidMode } from './useAvoidMode'

interface AvoidModeRowProps {
  avoidance: ReturnType<typeof useAvoidMode>
  onOpen: () => void
}

export const AvoidModeRow = ({ avoidance: { isOffered, mode }, onOpen }: AvoidModeRowProps) =>
  isOffered && (
    <div className={styles.row}>
      <ListRow label="特殊部位避让" value={mode === '1' ? '车顶避让' : '无避让'} onClick={onOpen} />
    </div>
  )
