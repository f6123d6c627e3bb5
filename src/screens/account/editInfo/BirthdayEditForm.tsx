/*
 * Lets a driver set the birthday, or shows the stored one with no way to change it. A new date
 * goes from the picker into local state, then through a confirming dialog, and is sent only after
 * the driver agrees. The birthday in the user model alone decides which half of the form appears.
 */
import { IconCalendar } from '@tabler/icons-react'
import { type SubmitEvent, useState } from 'react'
import { Button } from '@/components/parts/Button'
import { asset } from '@/constants/files'
import { updateUserInfo } from '@/models/updateUserInfo'
import { useSelector } from '@/models/useSelector'
import { showModal, showToast } from '@/platform/dialogs'
import { getDateFormat } from '@/utils/dates'
import { useSave } from '../useSave'
import { DatePickerModal } from './DatePickerModal'
import styles from './editInfo.module.css'

const picture = asset('/static-web-new/wechat/images/mycenter/birthday_20210705.png')

/** The service accepts a birthday only once, so the form then only shows it. */
export function BirthdayEditForm() {
  const birthday = useSelector(({ userModel }) => userModel.userInfo.birthday)
  // Empty until a day is picked, which is how `confirm` recognises a form without a choice.
  const [date, setDate] = useState('')
  const [open, setOpen] = useState(false)
  const { saving, save } = useSave()

  function confirm(event: SubmitEvent) {
    // Without this the browser would submit the form itself and load the page anew.
    event.preventDefault()
    if (!date) return showToast('日期不能为空')
    showModal({
      title: '确认提交',
      content: `您的生日：${date}\n生日设置后，将不能修改。`,
      // Cancelling sends nothing, and the chosen date stays in the form for another try.
      success: choice => choice.confirm && save(() => updateUserInfo({ birthDate: date })),
    })
  }

  function choose(chosen: string) {
    // Arrives as YYYY-MM-DD, such as 1990-05-01, and is shown and sent in just that form.
    setDate(chosen)
    setOpen(false)
  }

  return (
    <form className={styles.form} onSubmit={confirm}>
      <img className={styles.picture} src={picture} alt="" />
      <p className={styles.tip}>升级到黑金级会员后，每年生日时，如果您保持在黑金级，则可领取1张免费洗车券。</p>
      {birthday ? (
        <div className={`${styles.date} ${styles.fixed}`}>
          {getDateFormat(birthday, 'Y-M-D')}
          <IconCalendar stroke={1.6} aria-hidden />
        </div>
      ) : (
        <>
          <button type="button" className={styles.date} onClick={() => setOpen(true)}>
            {date || <span>年/月/日</span>}
            <IconCalendar stroke={1.6} aria-hidden />
          </button>
          <DatePickerModal show={open} date={date} onClose={() => setOpen(false)} onSubmit={choose} />
          <p className={styles.warning}>请认真设置您的生日，设置后不可修改。</p>
          <Button type="submit" busy={saving}>
            确认
          </Button>
        </>
      )}
    </form>
  )
}
