/*
 * Shows the profile from the store and leads to the place where each detail can be changed. Avatar
 * and salutation are handled on this page, while nickname, name, birthday and phone open the edit
 * page with the detail as type. Logging out has to be confirmed in a modal and then runs through
 * save, whose saving flag disables the button meanwhile.
 */
import { useState } from 'react'
import { Button } from '@/components/parts/Button'
import { ListRow } from '@/components/parts/ListRow'
import { pages } from '@/constants/pages'
import { logOut } from '@/models/logOut'
import { useSelector } from '@/models/useSelector'
import { showModal } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { getDateFormat } from '@/utils/dates'
import { useThrottle } from '@/utils/useThrottle'
import { useSave } from '../useSave'
import { AvatarRow } from './AvatarRow'
import styles from './info.module.css'
import { SalutationSheet, salutations } from './SalutationSheet'

export default function ProfilePage() {
  // The store spells some details differently from the edit page: nickname is edited as nickName,
  // realname as realName and birthday as birthDate.
  const { nickname, realname, birthday, sex, phone } = useSelector(({ userModel }) => userModel.userInfo)
  // The page owns this flag. The sheet asks to be closed through onClose, also after a salutation
  // was saved.
  const [choosing, setChoosing] = useState(false)
  const { saving, save } = useSave()
  // The type has to be one that ProfileEditPage compares with, or that page shows its notice
  // instead of a form.
  const edit = useThrottle((type: string) => navigateTo(pages.account.editInfo({ type })))
  const closeAccount = useThrottle(() => navigateTo(pages.account.logOff()))

  async function leave() {
    // logOut tells of a failure by a falsy result, so it is turned into a rejection here for save.
    // The thrown value is the text itself, not an Error.
    if (!(await logOut())) throw '退出登录失败，请重试'
  }

  const confirmLeave = () =>
    showModal({
      content: '您确定要退出该账号吗？',
      // Without confirm the expression ends here, so a cancelled modal starts no logout.
      success: ({ confirm }) => confirm && save(leave, { loading: '退出登录中' }),
    })

  return (
    <>
      <div className={styles.block}>
        <AvatarRow />
        <ListRow label="昵称" value={nickname} onClick={() => edit('nickName')} />
      </div>
      <div className={styles.block}>
        <ListRow label="姓名" value={realname || '请设置'} onClick={() => edit('realName')} />
        <ListRow
          label="生日"
          value={birthday ? getDateFormat(birthday, 'Y-M-D') : <em>设置生日，领好礼</em>}
          onClick={() => edit('birthDate')}
        />
        <ListRow
          label="称谓"
          value={salutations.find(one => one.sex === sex)?.name ?? '请选择'}
          onClick={() => setChoosing(true)}
        />
        <ListRow label="手机号" value={phone} onClick={() => edit('phone')} />
        <ListRow label="注销账号" onClick={closeAccount} />
      </div>
      <div className={styles.leave}>
        <Button look="quiet" disabled={saving} onClick={confirmLeave}>
          退出登录
        </Button>
      </div>
      <SalutationSheet show={choosing} onClose={() => setChoosing(false)} />
    </>
  )
}
