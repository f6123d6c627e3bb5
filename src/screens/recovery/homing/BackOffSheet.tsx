/*
 * A sheet that asks the driver to back the car to 1 metre from the machine, with a film of it and
 * the hot line for a car that can't move. It keeps no state: the parent decides when it shows, and
 * hears separately of closing and of the driver's word that it is done.
 */
import { PopupContainer } from '@/components/controls/PopupContainer'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { oldAsset } from '@/constants/files'
import { HotLine } from '../shared/HotLine'
import picture from './backOff.svg'
import styles from './dialogs.module.css'

const film = () => oldAsset('/static-web-new/wechat/video/reset_back.mp4')

interface BackOffSheetProps {
  show: boolean
  hotLine: string
  onClose: () => void
  onDone: () => void
}

/**
 * The film is muted and plays inline because phone browsers commonly refuse to start a video with
 * sound by themselves. The poster fills its place until it loads.
 */
export const BackOffSheet = ({ show, hotLine, onClose, onDone }: BackOffSheetProps) => (
  <PopupContainer
    show={show}
    isFirm
    title="请将车辆后退至距离洗车机1米处"
    handleClose={onClose}
    foot={
      <FootBar>
        <Button onClick={onDone}>已后退</Button>
      </FootBar>
    }
  >
    <video className={styles.film} src={film()} poster={picture} autoPlay muted loop playsInline aria-hidden />
    <HotLine number={hotLine} label="若车辆无法移动，请联系客服：" />
  </PopupContainer>
)
