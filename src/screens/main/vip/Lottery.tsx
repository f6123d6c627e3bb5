/*
 * Offers the bubble lottery and shows its result in a dialog. All steps of a draw happen in
 * useDraw; this component only starts one and displays the prize it hands back.
 */
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { AppImage } from '@/components/pictures/AppImage'
import styles from './lottery.module.css'
import machine from './lottery.svg'
import { COST, useDraw } from './useDraw'

export function Lottery({ activity }: { activity: Parameters<typeof useDraw>[0] }) {
  // The prize doubles as the dialog's open flag. An empty object is truthy, so a draw without a
  // picture still opens the dialog, with a text instead. Calling close clears the prize and
  // thereby hides it.
  const { draw, prize, close } = useDraw(activity)
  return (
    <Card className={styles.lottery}>
      <img src={machine} alt="" />
      <div>
        <h2>泡泡抽奖</h2>
        <p>
          点击按钮消耗<b>{COST}泡泡</b>参与抽奖
        </p>
        <Button onClick={draw}>点击抽奖</Button>
      </div>
      <DialogModel show={!!prize} toggleShow={close} onRequestClose={close} label="抽奖结果">
        <div className={styles.prize}>
          {prize?.prizePic ? (
            <AppImage src={prize.prizePic} alt="奖品" mode="aspectFit" />
          ) : (
            <p>抽奖成功，奖品已放入您的账户</p>
          )}
          <Button onClick={close}>收下</Button>
        </div>
      </DialogModel>
    </Card>
  )
}
