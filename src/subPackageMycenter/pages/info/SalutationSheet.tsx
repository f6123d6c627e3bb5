import { IconCheck, IconX } from '@tabler/icons-react'
import { DialogModel } from '@/components/dialog/DialogModel'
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
  const current = useSelector(({ userModel }) => Number(userModel.userInfo.sex))
  const { save } = useSave()

  async function choose(sex: number) {
    await updateUserInfo({ sex })
    onClose()
  }

  return (
    <DialogModel
      ifShow={open}
      position="bottom"
      maskColor="rgb(0 0 0 / 30%)"
      toggleShow={onClose}
      onRequestClose={onClose}
      label="称谓"
    >
      <div className={styles.sheet}>
        <header>
          <button type="button" aria-label="关闭" onClick={onClose}>
            <IconX stroke={1.6} aria-hidden />
          </button>
          <h2>称谓</h2>
        </header>
        {Object.entries(salutations).map(([sex, name]) => (
          <button
            key={sex}
            type="button"
            className={styles.row}
            aria-pressed={Number(sex) === current}
            onClick={() => save(() => choose(Number(sex)), { loading: '修改中', stay: true })}
          >
            {name}
            {Number(sex) === current && <IconCheck stroke={2} aria-hidden />}
          </button>
        ))}
      </div>
    </DialogModel>
  )
}
