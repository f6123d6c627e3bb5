/*
 * Offers the salutations in a popup and saves the tapped one as the driver's sex. The sheet keeps
 * no state: the mark comes from the store, and the parent decides through show whether it is open.
 * The list is exported so that the profile page names the stored value in the same words.
 */
import { PopupContainer } from '@/components/controls/PopupContainer'
import { ListRow } from '@/components/parts/ListRow'
import { enum_sex } from '@/constants/userRecord'
import { updateUserInfo } from '@/models/updateUserInfo'
import { useSelector } from '@/models/useSelector'
import { useSave } from '../useSave'

export const salutations = [
  { sex: enum_sex.man, name: '先生' },
  { sex: enum_sex.woman, name: '女士' },
]

interface SalutationSheetProps {
  show: boolean
  onClose: () => void
}

export function SalutationSheet({ show, onClose }: SalutationSheetProps) {
  const current = useSelector(({ userModel }) => userModel.userInfo.sex)
  const { save } = useSave()

  async function choose(sex: enum_sex) {
    // The sheet closes only after the update has resolved. If it rejects, onClose is skipped and
    // the sheet stays open for another try.
    await updateUserInfo({ sex })
    onClose()
  }

  return (
    <PopupContainer show={show} title="称谓" handleClose={onClose}>
      {salutations.map(({ sex, name }) => (
        <ListRow
          key={sex}
          label={name}
          chosen={sex === current}
          onClick={() => save(() => choose(sex), { loading: '修改中', stay: true })}
        />
      ))}
    </PopupContainer>
  )
}
