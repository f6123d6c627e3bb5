/*
 * Asks for the password of the partner points and hands it to whoever called ask. usePointPassword
 * returns ask together with the props of the dialog, so that submit in the dialog answers the open
 * question. Cancelling answers it without a password.
 */
import { useState } from 'react'
import { AppDialog } from '@/components/dialog/AppDialog'
import { useQuestion } from '@/components/dialog/useQuestion'
import { showToast } from '@/platform/dialogs'
import styles from './pointPassword.module.css'

export function usePointPassword() {
  const { isOpen, ask, answer } = useQuestion<string>()
  return { ask: () => ask(undefined), dialog: { show: isOpen, submit: answer } }
}

interface PointPasswordDialogProps {
  show: boolean
  submit: (password?: string) => void
}

/**
 * The form is mounted only while the dialog shows, so a typed password is forgotten on closing and
 * the next question starts empty.
 */
export const PointPasswordDialog = ({ show, submit }: PointPasswordDialogProps) =>
  show ? <PasswordForm submit={submit} /> : null

/**
 * OK with an empty field only shows a toast and leaves the question open, so submit gets either a
 * real entry or undefined.
 */
function PasswordForm({ submit }: Pick<PointPasswordDialogProps, 'submit'>) {
  const [password, setPassword] = useState('')
  return (
    <AppDialog
      show
      title="易捷积分支付密码"
      okTextBold
      onCancel={() => submit()}
      onOk={() => (password ? submit(password) : showToast('请输入密码'))}
    >
      <input
        className={styles.password}
        type="password"
        inputMode="numeric"
        autoComplete="off"
        // biome-ignore lint/a11y/noAutofocus: the dialog asks for nothing else
        autoFocus
        aria-label="密码"
        placeholder="请输入密码"
        value={password}
        onChange={({ target }) => setPassword(target.value)}
      />
    </AppDialog>
  )
}
