/*
 * Introduces self-service washing with a short tip and a film. useHowToTip decides from a stored
 * mark and the driver's order count whether the tip opens, and a press on the tip leads on to the
 * film. Whether the film is open is left to the caller, so it can also be started without the tip.
 */
import { IconArmchair, IconDroplet, IconPlayerPlayFilled, IconWallet } from '@tabler/icons-react'
import { useEffect, useState } from 'react'
import { dataOf } from '@/api/answer'
import { getUserOrderDetailPageApi } from '@/api/bayOrders'
import type { Id } from '@/api/records'
import { DialogModel } from '@/components/dialog/DialogModel'
import { CloseButton } from '@/components/parts/CloseButton'
import { oldAsset } from '@/constants/files'
import { useLoad } from '@/loading/useLoad'
import { getStorage, setStorage } from '@/platform/storage'
import styles from './howTo.module.css'

const SEEN = 'ks_how_wash_tip'
const VIDEO = oldAsset('/static-web-new/wechat/images/kestro/selfWashReady/video_how_self_wash.mp4')

/** The film is offered once, to drivers who have never rented a bay. */
export function useHowToTip(userId?: Id) {
  const [isOpen, setOpen] = useState(false)
  const asks = !!userId && !getStorage(SEEN)
  // One entry per page is enough, because only the total is read. Without a known driver, or once
  // the mark is set, the key is undefined.
  const orders = useLoad(asks ? userId : undefined, () =>
    dataOf(getUserOrderDetailPageApi({ pageNum: 1, pageSize: 1 })),
  )
  // The total is undefined until an answer arrives, so only a real 0 counts as new; a total of 3
  // leaves the tip closed.
  const isNew = orders.data?.total === 0
  useEffect(() => {
    // The mark is read again, as it may have been set since the orders were asked for.
    if (isNew && !getStorage(SEEN)) setOpen(true)
  }, [isNew])
  function close() {
    // Written on closing and not on opening, so a tip that was never closed is offered again.
    setStorage(SEEN, true)
    setOpen(false)
  }
  return { isOpen, close }
}

const steps = [
  { Icon: IconArmchair, text: '停好车，关好门窗' },
  { Icon: IconWallet, text: '支付后选择清洗模式' },
  { Icon: IconDroplet, text: '离开洗车区，自动清洗' },
]

interface HowToTipProps {
  show: boolean
  onClose: () => void
  onShowVideo: () => void
}

export function HowToTip({ show, onClose, onShowVideo }: HowToTipProps) {
  // Closing first keeps the two dialogs from lying on top of each other.
  function showVideo() {
    onClose()
    onShowVideo()
  }
  return (
    <DialogModel
      show={show}
      label="第一次自助洗车"
      maskColor="rgb(0 0 0 / 70%)"
      toggleShow={onClose}
      onRequestClose={onClose}
    >
      <button type="button" className={styles.tip} onClick={showVideo}>
        <h2>第一次自助洗车？</h2>
        <ol>
          {steps.map(({ Icon, text }) => (
            <li key={text}>
              <Icon stroke={1.6} aria-hidden />
              {text}
            </li>
          ))}
        </ol>
        <span className={styles.play}>
          <IconPlayerPlayFilled aria-hidden />
          看看如何洗车
        </span>
      </button>
      <CloseButton className={styles.close} onClick={onClose} />
    </DialogModel>
  )
}

/**
 * The film is muted because browsers commonly block autoplay with sound; playsInline keeps it
 * inside the dialog on phones that would otherwise go full screen.
 */
export const HowToWashVideo = ({ show, onClose }: { show: boolean; onClose: () => void }) => (
  <DialogModel
    show={show}
    label="如何洗车"
    maskColor="#000"
    onRequestClose={onClose}
    bodyStyle={{ width: '100%', height: '100%' }}
  >
    <div className={styles.film}>
      <CloseButton onClick={onClose} />
      <video src={VIDEO} autoPlay muted controls playsInline />
    </div>
  </DialogModel>
)
