/*
 * Shows the parts of the machine wash: the notes before driving in, the agreement, the avoidance
 * popup, the points password and several full screens. The small parts share one page and are
 * opened through its state. A full screen takes the place of the whole page once its button is
 * pressed.
 */
import { useState } from 'react'
import { MACHINE_CODE } from '@/constants/machine'
import { AvoidModePopup } from '@/machine/car/AvoidModePopup'
import { OversizeNotice } from '@/machine/car/OversizeNotice'
import { VulnerableTip } from '@/machine/car/VulnerableTip'
import { type Attention, AttentionList } from '@/machine/guide/AttentionList'
import { StepAgreement } from '@/machine/guide/StepAgreement'
import { PointPasswordDialog, usePointPassword } from '@/machine/order/PointPasswordDialog'
import { StartFailPanel } from '@/machine/order/StartFailPanel'
import { showToast } from '@/platform/dialogs'
import styles from './gallery.module.css'

/**
 * The entries differ in what they carry: a sub text, an icon with a notice id, or no picture but a
 * function to run.
 */
const attentions: Attention[] = [
  { text: '收后视镜', sub: '（含感应）', img: 'tunnel_car.png' },
  { text: '关闭雨刮', hasIcon: true, noticeId: 113, img: 'tunnel_car.png' },
  { text: '地面湿滑，请不要下车', noImg: true, fun: () => showToast('请不要下车') },
]

/**
 * These elements are created once on import, so the 187 seconds (3 minutes 7 seconds) run from the
 * loading of the page and not from the press of the button. A `restartsUntil` of 0 is a time long
 * past, so the third screen has no restart time left.
 */
const screens = {
  可以重启: (
    <StartFailPanel
      restartsUntil={Date.now() + 187_000}
      machine={{ statusCode: MACHINE_CODE.CODE_STOP }}
      onRestart={() => {}}
    />
  ),
  设备故障: (
    <StartFailPanel
      restartsUntil={Date.now() + 187_000}
      machine={{ statusCode: MACHINE_CODE.CODE_ERROR }}
      onRestart={() => {}}
    />
  ),
  等待退款: <StartFailPanel restartsUntil={0} isPaid machine={{}} onRestart={() => {}} />,
  超长: <OversizeNotice statusCode={MACHINE_CODE.CODE_LONGER} />,
  超高: <OversizeNotice statusCode={MACHINE_CODE.CODE_HIGHER} />,
}

export default function MachineWash() {
  // Undefined means the menu. Nothing on this page sets it back, so another screen is reached by
  // opening the page again.
  const [screen, setScreen] = useState<keyof typeof screens>()
  const [agreed, agree] = useState(false)
  const [asks, ask] = useState(false)
  const [mode, setMode] = useState<'0' | '1'>('0')
  const [isChoosing, choose] = useState(false)
  // `ask` returns a promise for the typed text, and `dialog` holds the props that
  // PointPasswordDialog needs, so the dialog must stay mounted below. Null or undefined is
  // reported as cancelled.
  const password = usePointPassword()
  // This return has to stay below all the hooks, because React needs the same hooks in the same
  // order on each render.
  if (screen) return <div style={{ display: 'flex', height: '84cqh' }}>{screens[screen]}</div>
  return (
    <div className={styles.stack}>
      <AttentionList list={attentions} />
      <VulnerableTip />
      {(Object.keys(screens) as (keyof typeof screens)[]).map(name => (
        <button key={name} type="button" className={styles.button} onClick={() => setScreen(name)}>
          {name}
        </button>
      ))}
      <button type="button" className={styles.button} onClick={() => choose(true)}>
        避让模式
      </button>
      <button
        type="button"
        className={styles.button}
        onClick={() => password.ask().then(text => showToast(text ?? '已取消'))}
      >
        积分密码
      </button>
      <StepAgreement
        agreement={agreed}
        isAgreementModalOpened={asks}
        showNoticePopup={() => (agreed ? agree(false) : ask(true))}
        closeAgreementModal={() => ask(false)}
        agreeAgreement={() => {
          // Consent is given only here. The `showNoticePopup` handler above withdraws a consent
          // that exists, and otherwise merely opens the question.
          agree(true)
          ask(false)
        }}
      />
      <AvoidModePopup show={isChoosing} avoidance={{ mode, choose: setMode }} onClose={() => choose(false)} />
      <PointPasswordDialog {...password.dialog} />
    </div>
  )
}
