/*
 * Shows what the driver has to do to the car before a wash, and a tick for not being reminded
 * again. The tick belongs to the parent, while the dialog about staying in the car is opened and
 * closed by state kept here.
 */
import { useState } from 'react'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { VulnerableTip } from '@/machine/car/VulnerableTip'
import { type Attention, AttentionList } from '@/machine/guide/AttentionList'
import { ManCarModal } from '@/running/ManCarModal'
import styles from './checklist.module.css'

/**
 * The number is part of the file name: 3 gives `attention_3_20210615.png`.
 */
const picture = (number: number) => `attention_${number}_20210615.png`
/**
 * Spread into a step, help(113) adds `hasIcon: true` and `noticeId: 113`.
 */
const help = (noticeId: number) => ({ hasIcon: true, noticeId })

const steps: Attention[] = [
  { text: '拉手刹', img: picture(1) },
  { text: '挂P档', img: picture(2) },
  { text: '关雨刮', sub: '（含感应）', img: picture(3), ...help(113) },
  { text: '收天线', img: picture(4), ...help(111) },
  { text: '收后视镜', img: picture(5), ...help(112) },
  { text: '关车窗', img: picture(6) },
  { text: '关油箱盖', img: picture(7) },
  { text: '锁车门', img: picture(8), ...help(114) },
]

interface SafetyChecklistProps {
  /** The driver doesn't want to see the list before each wash. */
  isKnown: boolean
  /**
   * Has to change `isKnown` in the parent, or the tick stays as it is.
   */
  onSwitchKnown: () => void
}

export function SafetyChecklist({ isKnown, onSwitchKnown }: SafetyChecklistProps) {
  const [staysInside, showStay] = useState(false)
  // Built in the component, unlike the fixed steps, because it carries the setter that shows the
  // dialog.
  const stay: Attention = { text: '场地湿滑，禁止下车，注意安全', noImg: true, fun: showStay }
  return (
    <div className={styles.checklist}>
      <h2>确认完成以下操作</h2>
      <AttentionList list={[...steps, stay]} />
      <VulnerableTip />
      <button type="button" className={styles.known} aria-pressed={isKnown} onClick={onSwitchKnown}>
        <RadioBtn active={isKnown} />
        我已知晓，下次不再提醒
      </button>
      <ManCarModal show={staysInside} onClose={() => showStay(false)} />
    </div>
  )
}
