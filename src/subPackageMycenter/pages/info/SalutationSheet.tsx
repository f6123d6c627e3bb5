/*
 * Lets the driver pick a salutation from a sheet. A tap hands `save` the update and the closing of
 * the sheet as one task, and the tick follows the user kept in the store, not the tap itself.
 */
import { IconCheck } from '@tabler/icons-react'
import { PopupContainer } from '@/components/controls/PopupContainer'
import { updateUserInfo } from '@/models/updateUserInfo'
import { useSelector } from '@/models/useSelector'
import { useSave } from '../useSave'
import styles from './info.module.css'

/** By the number that the service keeps. */
export const salutations: Record<number, string> = { 1: '先生', 2: '女士' }

interface SalutationSheetProps {
  open: boolean
  onClose: () => void
}

export function SalutationSheet({ open, onClose }: SalutationSheetProps) {
  // A missing sex or one outside the table matches no button, so none is ticked.
  const current = useSelector(({ userModel }) => Number(userModel.userInfo.sex))
  const { save } = useSave()

  // The sheet closes only once the update has resolved; if it rejects, `onClose` isn't reached.
  async function choose(sex: number) {
    await updateUserInfo({ sex })
    onClose()
  }

  return (
    <PopupContainer show={open} title="称谓" handleClose={onClose} style={{ height: 'auto' }}>
      {Object.entries(salutations).map(([sex, name]) => (
        <button
          key={sex}
          type="button"
          className={styles.row}
          aria-pressed={Number(sex) === current}
          onClick={() => save(() => choose(Number(sex)), { loading: '修改中', stay: true })}
        >
          {name}
          {Number(sex) === current && <IconCheck className={styles.tick} stroke={2} aria-hidden />}
        </button>
      ))}
    </PopupContainer>
  )
}
