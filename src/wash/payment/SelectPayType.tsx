import { PopupContainer } from '@/components/controls/PopupContainer'
import { RadioBtn } from '@/components/controls/RadioBtn'
import type { PayTypeOption } from './payOptions'
import styles from './selectPayType.module.css'

interface SelectPayTypeProps {
  show: boolean
  title?: string
  configPayType: PayTypeOption[]
  /** The code of the chosen option. */
  payType?: number
  /** Called with the tapped option; the page closes the sheet. */
  setPayType: (option: PayTypeOption) => void
  hidePayType: () => void
}

/** The sheet in which the driver picks how to pay. */
export function SelectPayType({ show, title = '请选择', hidePayType, ...options }: SelectPayTypeProps) {
  return (
    <PopupContainer show={show} title={title} handleClose={hidePayType} style={{ height: 'auto', maxHeight: '70cqh' }}>
      <div className={styles.list} role="radiogroup">
        {options.configPayType.map(option => (
          <PayRow
            key={option.type}
            option={option}
            checked={option.type === options.payType}
            onClick={() => options.setPayType(option)}
          />
        ))}
      </div>
    </PopupContainer>
  )
}

interface PayRowProps {
  option: PayTypeOption
  checked: boolean
  onClick: () => void
}

const PayRow = ({ option: { icon: Icon, ...option }, checked, onClick }: PayRowProps) => (
  // biome-ignore lint/a11y/useSemanticElements: the whole row is the choice
  <button
    type="button"
    role="radio"
    aria-checked={checked}
    className={styles.row}
    disabled={!option.enable}
    onClick={onClick}
  >
    <span className={styles.icon} style={{ background: option.tint }}>
      <Icon stroke={1.8} aria-hidden />
    </span>
    {option.title}
    <small>{option.tip || option.value}</small>
    <RadioBtn active={checked} disabled={!option.enable} />
  </button>
)
