/*
 * Holds the two dialogs a helper meets: one asks for help before joining, the other shows the
 * coupons won afterwards. Neither keeps state; the page decides through show when each is open,
 * and both ways of closing lead to onClose.
 */
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { CloseButton } from '@/components/parts/CloseButton'
import { Countdown } from './Countdown'
import styles from './modals.module.css'
import { PrizeRows } from './PrizeRows'
import packet from './packet.svg'
import type { Prize } from './prizes'
import { goWashing } from './SuccessCoupons'

interface AssistModalProps {
  show: boolean
  prizes: Prize[]
  onReceive: () => void
  onClose: () => void
}

/**
 * With no prizes the promise of coupons is left out, so the driver never reads of 0 coupons.
 */
export const AssistModal = ({ show, prizes, onReceive, onClose }: AssistModalProps) => (
  <DialogModel show={show} onRequestClose={onClose} label="好友助力">
    <div className={styles.packet}>
      <img src={packet} alt="" />
      <h2>好友喊你来助力</h2>
      {prizes.length > 0 && <p>助力成功，你也能得{prizes.length}张优惠券</p>}
      <Button onClick={onReceive}>帮TA助力</Button>
    </div>
    <CloseButton isBelow onClick={onClose} />
  </DialogModel>
)

interface CouponsModalProps {
  show: boolean
  prizes: Prize[]
  endTime?: number
  onClose: () => void
}

/**
 * The countdown here has no callback, so its end reloads nothing. The button leaves for the home
 * page without calling onClose.
 */
export const CouponsModal = ({ show, prizes, endTime, onClose }: CouponsModalProps) => (
  <DialogModel show={show} onRequestClose={onClose} label="助力成功">
    <div className={styles.won}>
      <h2>谢谢你帮我助力</h2>
      <p>
        恭喜获得<b>{prizes.length}张</b>优惠券包
      </p>
      <PrizeRows prizes={prizes} />
      <Countdown endTime={endTime} />
      <Button onClick={goWashing}>去优惠洗车</Button>
    </div>
    <CloseButton isBelow onClick={onClose} />
  </DialogModel>
)
