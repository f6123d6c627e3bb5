/*
 * Shows the steps that the driver has to do by hand in two forms: a card on the page with full
 * instructions, and a dialog with short ones that asks whether they are done. Both take the same
 * list of steps and look up their words and pictures in one table, so they can't drift apart. The
 * caller decides which steps apply and in what order.
 */
import { IconCircleCheckFilled } from '@tabler/icons-react'
import { useState } from 'react'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { AppDialog } from '@/components/dialog/AppDialog'
import { Card } from '@/components/parts/Card'
import cardPicture from './card.svg'
import coverPicture from './cover.svg'
import styles from './handSteps.module.css'
import type { HandStep } from './wishes'

/**
 * The keys have to match the HandStep values, since both views index this table without a
 * fallback. Rows serve as React keys, so they must differ within a step.
 */
const texts = {
  card: {
    title: '走到加油机旁，插卡，输入加油金额',
    short: '插卡，输入加油金额',
    rows: ['插入加油卡，输密码后按【确认】', '按【定金额】后输入加油金额'],
    picture: cardPicture,
  },
  cover: {
    title: '走到汽车旁，打开油箱盖',
    short: '打开油箱盖',
    rows: ['开至图示角度', '内盖自然下垂'],
    picture: coverPicture,
  },
}

/**
 * Only the card step can be marked as done here; for the cover step the driver's own word in the
 * dialog has to do.
 */
export const HandSteps = ({ steps, isCardDone }: { steps: HandStep[]; isCardDone: boolean }) => (
  <Card title="开始前请完成">
    <ol className={styles.steps}>
      {steps.map(step => (
        <li key={step}>
          <b>{texts[step].title}</b>
          {texts[step].rows.map(row => (
            <p key={row}>{row}</p>
          ))}
          <img src={texts[step].picture} alt="" />
          {step === 'card' && isCardDone && (
            <span className={styles.done} role="status">
              <IconCircleCheckFilled aria-hidden />
              已插卡
            </span>
          )}
        </li>
      ))}
    </ol>
  </Card>
)

interface ConfirmStepsProps {
  steps: HandStep[]
  onClose: () => void
  /**
   * True means that the question should come again next time, the opposite of the ticked box: a
   * tick calls this with false.
   */
  onConfirm: (asksAgain: boolean) => void
}

/**
 * The dialog is open for as long as it is mounted, so the parent closes it by no longer rendering
 * it. The tick then starts empty the next time.
 */
export function ConfirmSteps({ steps, onClose, onConfirm }: ConfirmStepsProps) {
  const [isUnasked, setUnasked] = useState(false)
  return (
    <AppDialog
      show
      title="请确认以下操作是否已完成"
      okText="我已完成"
      okTextColor="var(--accent)"
      cancelText="还没有"
      onOk={() => onConfirm(!isUnasked)}
      onCancel={onClose}
      onRequestClose={onClose}
    >
      <ol className={styles.confirm}>
        {steps.map((step, index) => (
          <li key={step}>
            {index + 1}. {texts[step].short}
            <img src={texts[step].picture} alt="" />
          </li>
        ))}
      </ol>
      <button type="button" className={styles.unasked} aria-pressed={isUnasked} onClick={() => setUnasked(!isUnasked)}>
        <RadioBtn active={isUnasked} />
        下次不再提醒
      </button>
    </AppDialog>
  )
}
