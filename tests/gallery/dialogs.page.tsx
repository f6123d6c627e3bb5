/*
 * Opens each kind of dialog from a button and prints how it was answered. AppDialog and ModalCard
 * are drawn all the time and shown by comparing `open` with their own name, while the system
 * dialogs are started by a call to `showModal`. The answer arrives through callbacks in both cases
 * and ends up in the same output.
 */
import { useState } from 'react'
import { AppDialog } from '@/components/dialog/AppDialog'
import { ModalCard } from '@/components/dialog/ModalCard'
import { showModal } from '@/platform/dialogs'
import styles from './gallery.module.css'

/**
 * Forty lines joined by line breaks, enough text to outgrow a dialog.
 */
const steps = Array.from({ length: 40 }, (_, index) => `第 ${index + 1} 条：请先熄火并收起后视镜。`).join('\n')

export default function Dialogs() {
  // One string instead of a flag per dialog, so at most one of them is shown; the empty string
  // means none.
  const [open, setOpen] = useState('')
  const [answer, setAnswer] = useState('')
  // Returns a handler rather than acting at once, so `close('取消')` can be passed as a prop and
  // remembers which button it stands for.
  const close = (by: string) => () => {
    setOpen('')
    setAnswer(by)
  }
  // `dismissed` is turned into text, because React renders nothing for a bare boolean.
  const buttons: [text: string, run: () => void][] = [
    ['选择', () => setOpen('choice')],
    ['必须确认', () => setOpen('must')],
    ['紧急停止', () => setOpen('notice')],
    ['提示', () => setOpen('card')],
    [
      '系统提示',
      () => showModal({ content: '确定要取消订单吗？', complete: ({ dismissed }) => setAnswer(`${dismissed}`) }),
    ],
    ['长文', () => showModal({ title: '洗车须知', content: steps, showCancel: false })],
  ]
  return (
    <div className={styles.stack}>
      {buttons.map(([text, run]) => (
        <button key={text} type="button" className={styles.button} onClick={run}>
          {text}
        </button>
      ))}
      <output>{answer}</output>
      <AppDialog show={open === 'choice'} title="不洗了？" onCancel={close('取消')} onOk={close('确定')}>
        <p className={styles.text}>已付的 15 元将原路退回</p>
      </AppDialog>
      <AppDialog
        show={open === 'must'}
        noCancel
        okText="知道了"
        okTextColor="#FF8038"
        okTextBold
        onOk={close('知道了')}
      >
        <p className={styles.text}>请把车停到黄线以内</p>
      </AppDialog>
      <ModalCard
        show={open === 'notice'}
        title="确定要紧急停止吗？"
        img="/icon.svg"
        imgHeight={120}
        info="停止后需要工作人员到场复位，请确认车辆周围安全。"
        cancel
        btnText="停止"
        hideFn={close('返回')}
        confirmFn={close('停止')}
      />
      <ModalCard show={open === 'card'} title="设备暂时离线" info="请稍后再试，或联系客服。" />
    </div>
  )
}
