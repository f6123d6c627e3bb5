/*
 * Lets the driver choose whether the machine keeps off the roof. It holds no state: the pressed
 * button follows `avoidance.mode`, and a tap passes the new mode to `avoidance.choose` and closes
 * the popup.
 */
import { PopupContainer } from '@/components/controls/PopupContainer'
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import styles from './avoidMode.module.css'

/** "1": the machine doesn't wash the roof. */
export type AvoidMode = '0' | '1'

const picture = (name: string) => asset(`/static-web-new/wechat/images/autowash/wash-type/${name}.png`)

/**
 * Shown in this order. `mode` serves as the React key as well, so each entry needs its own.
 */
const options: { mode: AvoidMode; title: string; text: string; picture: string; tip?: string }[] = [
  {
    mode: '1',
    title: '车顶避让模式',
    text: '保护车顶设备，跳过车顶刷洗',
    picture: 'police',
    tip: '出租车、警车等，请选择车顶避让模式',
  },
  { mode: '0', title: '无避让模式', text: '车顶正常贴合清洗', picture: 'ordinary' },
]

interface AvoidModePopupProps {
  show: boolean
  avoidance: { mode: AvoidMode; choose: (mode: AvoidMode) => void }
  onClose: () => void
}

export const AvoidModePopup = ({ show, avoidance, onClose }: AvoidModePopupProps) => (
  <PopupContainer show={show} title="选择避让模式" handleClose={onClose}>
    <div className={styles.modes}>
      <p>请正确选择合适模式，避免发生损伤</p>
      {options.map(({ mode, ...option }) => (
        <button
          key={mode}
          type="button"
          aria-pressed={avoidance.mode === mode}
          onClick={() => {
            // The choice needn't change `mode`: with the avoidance of `useAvoidMode`, a fixed
            // government station stores it but stays at "1".
            avoidance.choose(mode)
            onClose()
          }}
        >
          <span>
            <b>{option.title}</b>
            {option.text}
          </span>
          <AppImage src={picture(option.picture)} mode="aspectFit" />
          {option.tip && <em>{option.tip}</em>}
        </button>
      ))}
    </div>
  </PopupContainer>
)
