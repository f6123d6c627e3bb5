/*
 * Loads a picture with characters for the phone number and sends the typed characters to request
 * an SMS code. Success ends in cancel(true), which lets the parent close the dialog and start the
 * waiting time. Refusals and failures appear as text in the dialog, which stays open for another
 * try. Loading another picture leaves the typed text as it is.
 */
import { IconPhotoOff } from '@tabler/icons-react'
import { useRef, useState } from 'react'
import { failureText, messageOf, succeeded } from '@/api/answer'
import { microSendCodeApi, microSendCodeImgApi } from '@/api/login'
import { DialogFooter } from '@/components/dialog/DialogFooter'
import { DialogModel } from '@/components/dialog/DialogModel'
import { useLoad } from '@/loading/useLoad'
import { showToast } from '@/platform/dialogs'
import styles from './codeSendDialog.module.css'

interface CodeSendDialogProps {
  phone: string
  /** Closes the dialog; called with true after a code was sent. */
  cancel: (sent?: true) => void
}

/** The service sends an SMS code only to a driver who has typed the characters in a picture. */
export function CodeSendDialog({ phone, cancel }: CodeSendDialogProps) {
  const [typed, setTyped] = useState('')
  const [error, setError] = useState('')
  const [sending, setSending] = useState(false)
  // Null once the dialog is unmounted, which is how confirm notices that its answer came too late.
  const box = useRef<HTMLFormElement>(null)
  const picture = useLoad(phone, async () => {
    const answer = await microSendCodeImgApi({ mobile: phone })
    if (succeeded(answer) && answer.data) return answer.data
    setError(messageOf(answer))
    // An answer can arrive and still bring no picture. Throwing it makes the load fail, so that
    // the placeholder is shown, while the alert line gives the service's message.
    throw answer
  })

  async function confirm() {
    if (!typed) return setError('请输入图形验证码!!')
    // Both the form's submit and the footer button lead here, so a second call during a running
    // request is dropped.
    if (sending) return
    setSending(true)
    try {
      const answer = await microSendCodeApi({ mobile: phone, imageCode: typed })
      // the driver may have closed the dialog meanwhile, and typed another number
      if (!box.current) return
      // The fallback text covers a refusal that carries no message; an empty error would leave the
      // driver without any reaction.
      if (!succeeded(answer)) return setError(messageOf(answer) || '发送失败，请重试')
      showToast('发送成功')
      cancel(true)
    } catch (failure) {
      setError(failureText(failure))
    } finally {
      // Also runs after the early returns above, so a refused attempt can be repeated.
      setSending(false)
    }
  }

  return (
    <DialogModel show zIndex={1} label="请输入图形验证码">
      <form
        ref={box}
        className={styles.box}
        onSubmit={event => {
          // Keeps the browser from submitting the form itself, which would reload the page. The
          // enter key then sends the characters just as the button does.
          event.preventDefault()
          confirm()
        }}
      >
        <h2>请输入图形验证码</h2>
        <input
          value={typed}
          onChange={event => setTyped(event.target.value)}
          placeholder="请输入图中的字符"
          aria-label="图中的字符"
          autoComplete="off"
          autoCapitalize="characters"
          spellCheck={false}
          enterKeyHint="send"
          // biome-ignore lint/a11y/noAutofocus: typing is the only thing to do in this dialog
          autoFocus
        />
        <div className={styles.picture}>
          {picture.data ? (
            <img src={`data:image/png;base64,${picture.data}`} alt="图形验证码" />
          ) : (
            <span>
              {picture.failed && (
                <>
                  <IconPhotoOff stroke={1.4} aria-hidden />
                  图片加载失败
                </>
              )}
            </span>
          )}
          <button type="button" onClick={picture.reload}>
            看不清，换一张
          </button>
        </div>
        <p role="alert">{error}</p>
        <DialogFooter
          buttons={[
            { text: '取消', onClick: () => cancel() },
            { text: '确认', color: 'var(--accent)', onClick: confirm },
          ]}
        />
      </form>
    </DialogModel>
  )
}
