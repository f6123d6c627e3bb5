/*
 * Shows the ways to pay as a group of radio rows and passes the chosen option up. The choice lives
 * in the parent: a row is checked when its type equals `payType`.
 */
import { RadioBtn } from '@/components/controls/RadioBtn'
import { showToast } from '@/platform/dialogs'
import type { PayTypeOption } from './payOptions'
import styles from './selectPayType.module.css'

interface PayTypeListProps {
  options: PayTypeOption[]
  /** The type of the chosen option. */
  payType?: number
  onChoose: (option: PayTypeOption) => void
}

/**
 * A tap on an option that isn't enabled shows a toast and doesn't reach `onChoose`.
 */
export const PayTypeList = ({ options, payType, onChoose }: PayTypeListProps) => (
  <div className={styles.list} role="radiogroup">
    {options.map(option => (
      <PayRow
        key={option.type}
        option={option}
        checked={option.type === payType}
        onClick={() => (option.enable ? onChoose(option) : showToast('暂未开放该支付功能，敬请期待！'))}
      />
    ))}
  </div>
)

interface PayRowProps {
  option: PayTypeOption
  checked: boolean
  onClick: () => void
}

/**
 * The row is marked with `aria-disabled`, as a button with `disabled` would get no click and the
 * toast would not appear.
 */
const PayRow = ({ option: { icon: Icon, ...option }, checked, onClick }: PayRowProps) => (
  // biome-ignore lint/a11y/useSemanticElements: the whole row is the choice
  <button
    type="button"
    role="radio"
    aria-checked={checked}
    className={styles.row}
    aria-disabled={!option.enable}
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
