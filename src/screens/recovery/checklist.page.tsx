/*
 * Shows two steps to carry out before the machine is reset, with one button below whose text and
 * action depend on the visitor. The login state and a countdown go into confirmButton, and the
 * action name that comes back picks a function from `actions`: load the login again, open the
 * login, or go on to the sendHome page. Without a machine number, NoMachine takes the place of the
 * whole page.
 */
import { useEffect, useRef, useState } from 'react'
import { Analytics } from '@/api/analytics'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { pages } from '@/constants/pages'
import { useDriver } from '@/models/useDriver'
import { navigateTo } from '@/platform/navigation'
import { usePageParams, usePageShown } from '@/platform/page'
import { useCountdown } from '@/platform/timing'
import { confirmButton, type Visitor } from './checklist'
import styles from './checklist.module.css'
import mirrors from './mirrors.svg'
import { NoMachine } from './shared/NoMachine'
import straight from './straight.svg'

const LOCKED_FOR = 3000
const steps = [
  { text: '收起后视镜', picture: mirrors },
  { text: '车辆停正 勿压黄线', picture: straight },
]

const openLogin = () => navigateTo(pages.login())

/** A guest is led to the login once; after that, the button does it. */
function useSignedIn() {
  const { userId, isKnown, login } = useDriver()
  const shown = usePageShown()
  const wasAsked = useRef(false)
  // A user id counts before anything else. As long as there is neither an id nor a settled answer,
  // the visitor is unknown, and the effect below sends nobody to the login.
  const driver: Visitor = userId ? 'signedIn' : isKnown ? 'guest' : 'unknown'
  useEffect(() => {
    if (driver !== 'guest' || !shown || wasAsked.current) return
    // Set before leaving, because a guest who comes back without signing in changes `shown`, which
    // runs this effect again.
    wasAsked.current = true
    openLogin()
  }, [driver, shown])
  return { driver, loginFailed: login.failed, logInAgain: login.reload }
}

/** The button is locked for some seconds, so that the driver reads the page. */
export default function NotResetPage() {
  const { deviceNo, orderId } = usePageParams()
  const { driver, loginFailed, logInAgain } = useSignedIn()
  const [end, setEnd] = useState<number>()
  const mayRead = usePageShown() && driver === 'signedIn'
  // Hiding the page or losing the login clears the end, so the lock starts again from the full
  // 3000 ms when the driver returns.
  useEffect(() => setEnd(mayRead ? Date.now() + LOCKED_FOR : undefined), [mayRead])
  useEffect(() => Analytics.onEventObject('reset_tip_page_pv'), [])
  const left = useCountdown(end)

  // The effect sets the end only after the first render with `mayRead`. Until then 3000 / 1000 = 3
  // seconds are passed, so the button can't be open for a moment before the countdown runs.
  const button = confirmButton({ driver, loginFailed, left: end === undefined ? LOCKED_FOR / 1000 : left })
  const actions = {
    logInAgain,
    openLogin,
    goOn() {
      Analytics.onEventObject('reset_tip_page_to')
      const query = { factoryId: deviceNo, orderId: orderId || undefined }
      navigateTo(pages.recovery.sendHome(query))
    },
  }
  if (!deviceNo) return <NoMachine />
  return (
    <div className={styles.page}>
      <h2>请完成以下操作后再进行复位</h2>
      <ol>
        {steps.map(({ text, picture }, index) => (
          <li key={text}>
            <img src={picture} alt="" />
            <p>
              <b>{index + 1}</b>
              {text}
            </p>
          </li>
        ))}
      </ol>
      <FootBar>
        <Button disabled={!button.action} onClick={() => button.action && actions[button.action]()}>
          {button.text}
        </Button>
      </FootBar>
    </div>
  )
}
