/*
 * Edits the nickname or the real name. `type` decides the label, the stored name shown above the
 * field and the property that is sent. The field itself starts empty, so the old name isn't edited
 * in place.
 */
import { type SubmitEvent, useState } from 'react'
import { Field } from '@/components/form/Field'
import { Button } from '@/components/parts/Button'
import { updateUserInfo } from '@/models/updateUserInfo'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { useSave } from '../useSave'
import styles from './editInfo.module.css'

export function NameEditForm({ type }: { type: 'nickName' | 'realName' }) {
  const [text, setText] = useState('')
  const { saving, save } = useSave()
  // The user model writes these keys in lower case, the update call in camel case, so `type` can't
  // serve as the key itself.
  const current = useSelector(({ userModel }) => userModel.userInfo[type === 'nickName' ? 'nickname' : 'realname'])
  const what = type === 'nickName' ? '昵称' : '真实姓名'

  function confirm(event: SubmitEvent) {
    event.preventDefault()
    // Trimmed before the check, so a name of nothing but spaces is refused as empty, and outer
    // spaces are never sent.
    const name = text.trim()
    if (!name) return showToast(`${what}不能为空`)
    save(() => updateUserInfo(type === 'nickName' ? { nickName: name } : { realName: name }), { loading: '修改中' })
  }

  return (
    <form className={styles.form} onSubmit={confirm}>
      {current && (
        <p className={styles.current}>
          当前{what}
          <strong>{current}</strong>
        </p>
      )}
      {type === 'realName' && <p className={styles.tip}>真实姓名只用于创建订单时使用</p>}
      <Field
        label={what}
        placeholder={`输入${what}`}
        autoComplete={type === 'nickName' ? 'nickname' : 'name'}
        value={text}
        onChange={setText}
      />
      <Button type="submit" disabled={saving}>
        确认
      </Button>
    </form>
  )
}
