/*
 * Changes the phone number of the profile: an SMS code is requested for the new number, then
 * number and code are submitted together. Both steps check the input first and report problems as
 * toasts. The current number comes from the store; readProfile reloads it, both as the refresh
 * handed to save and as the check handed to orFound.
 */
import { type SubmitEvent, useState } from 'react'
import { dataOf, failureText, orFound } from '@/api/answer'
import { sendCodeWithoutImgCodeApi } from '@/api/login'
import { updatePhone } from '@/api/user'
import { Field } from '@/components/form/Field'
import { Button } from '@/components/parts/Button'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { useCountdown } from '@/platform/timing'
import { isMobile } from '@/utils/mobile'
import { useSave } from '../useSave'
import styles from './editInfo.module.css'

/**
 * In milliseconds, because it is added to Date.now(): the next code can be requested after one
 * minute.
 */
const UNTIL_NEXT_CODE = 60_000

const readProfile = () => getDispatch()({ type: 'userModel/getUserInfo' })

export function PhoneEditForm() {
  const phone = useSelector(({ userModel }) => userModel.userInfo.phone)
  const [newMobile, setNewMobile] = useState('')
  const [msgCode, setMsgCode] = useState('')
  const [sending, setSending] = useState(false)
  const [nextCode, setNextCode] = useState<number>()
  const left = useCountdown(nextCode)
  const { saving, save } = useSave()

  async function sendCode() {
    // The button is only coloured grey, not disabled, so taps during a running request or during
    // the countdown are stopped here.
    if (sending || left) return
    if (!newMobile) return showToast('新手机号不能为空')
    if (!isMobile(newMobile)) return showToast('您输入的手机号有误!!')
    setSending(true)
    try {
      await dataOf(sendCodeWithoutImgCodeApi({ mobile: newMobile }))
      // Reached only if the request did not throw, so a failed attempt starts no countdown and can
      // be repeated at once.
      setNextCode(Date.now() + UNTIL_NEXT_CODE)
    } catch (failure) {
      showToast(failureText(failure))
    }
    setSending(false)
  }

  // Asks the service's own record whether the change took place. The input is trimmed as in the
  // update request, so the same text is compared that was sent. If no profile comes back, the
  // comparison is with undefined and counts as unchanged.
  const isChanged = async () => (await readProfile())?.userInfo.phone === newMobile.trim()
  const change = () => orFound(dataOf(updatePhone({ newMobile: newMobile.trim(), msgCode: msgCode.trim() })), isChanged)

  function confirm(event: SubmitEvent) {
    event.preventDefault()
    if (!newMobile.trim()) return showToast('新手机号不能为空')
    if (!isMobile(newMobile)) return showToast('您输入的手机号有误')
    if (!msgCode.trim()) return showToast('验证码不能为空')
    // The function change is passed without being called, so the update request starts only when
    // save runs it.
    save(change, { loading: '修改中', refresh: readProfile })
  }

  return (
    <form className={styles.form} onSubmit={confirm}>
      <p className={styles.current}>
        当前手机号
        <strong>{phone}</strong>
      </p>
      <Field
        label="新手机号"
        placeholder="输入新手机号"
        inputMode="decimal"
        autoComplete="tel-national"
        value={newMobile}
        onChange={setNewMobile}
      />
      <Field
        label="验证码"
        placeholder="输入验证码"
        inputMode="numeric"
        maxLength={6}
        autoComplete="one-time-code"
        value={msgCode}
        onChange={setMsgCode}
      >
        <button type="button" style={{ color: sending || left ? '#999' : '#1677FF' }} onClick={sendCode}>
          {left ? `${left}s` : '点击获取'}
        </button>
      </Field>
      <Button type="submit" disabled={saving}>
        确认
      </Button>
    </form>
  )
}
