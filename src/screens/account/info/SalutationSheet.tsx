import { PopupContainer } from '@/components/controls/PopupContainer'
import { ListRow } from '@/components/parts/ListRow'
import { updateUserInfo } from '@/models/updateUserInfo'
import { useSelector } from '@/models/useSelector'
import { useSave } from '../useSave'

/** By the number that the service keeps. */
export const salutations: Record<number, string> = { 1: '先生', 2: '女士' }

interface SalutationSheetProps {
  show: boolean
  onClose: () => void
}

export function SalutationSheet({ show, onClose }: SalutationSheetProps) {
  const current = useSelector(({ userModel }) => Number(userModel.userInfo.sex))
  const { save } = useSave()

  async function choose(sex: number) {
    await updateUserInfo({ sex })
    onClose()
  }

  return (
    <PopupContainer show={show} title="称谓" handleClose={onClose}>
      {Object.entries(salutations).map(([sex, name]) => (
        <ListRow
          key={sex}
          label={name}
          chosen={Number(sex) === current}
          onClick={() => save(() => choose(Number(sex)), { loading: '修改中', stay: true })}
        />
      ))}
    </PopupContainer>
  )
}
