/*
 * Lists the rights on offer and lets the driver take one or none. Usable rights can be ticked, and
 * the tick stays in the popup until it is confirmed; locked ones show why they can't be used and
 * may carry a link to bind a plate. The link skips the confirm button and reports the right at
 * once.
 */
import { useState } from 'react'
import type { RightsItem } from '@/api/machineInfo'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { enum_micro_pay } from '@/constants/payment'
import { DiscountPopup } from './DiscountPopup'
import { isSameRight } from './orderChoices'
import styles from './rights.module.css'
import picture from './rights.svg'

interface RightsPopupProps {
  offered: RightsItem[]
  /** Stands in the place of rights that aren't there. */
  none?: string
  current?: RightsItem
  price: number
  onClose: () => void
  onChange: (right?: RightsItem) => void
  onEditCarNo: (right: RightsItem) => void
}

export function RightsPopup({ offered, none, current, price, onClose, onChange, onEditCarNo }: RightsPopupProps) {
  // Holds three states: undefined before any tap, null after the ticked right was tapped again,
  // otherwise the right that was tapped. Null must stay apart from undefined, as it means that the
  // driver wants no right.
  const [picked, pick] = useState<RightsItem | null>()
  // Until the first tap the tick follows `current`, which may still arrive while the popup is
  // open.
  const chosen = picked === undefined ? current : picked

  const confirm = () => {
    // who taps nothing also refuses nothing that is still being loaded
    if (picked !== undefined) onChange(picked ?? undefined)
    onClose()
  }
  return (
    <DiscountPopup title="权益抵扣" picture={picture} onClose={onClose} onConfirm={confirm}>
      {offered.map(right =>
        right.isUseful ? (
          <UsableRight
            key={right.userEquitiesId ?? right.payType}
            right={right}
            price={price}
            checked={isSameRight(right, chosen)}
            onClick={() => pick(isSameRight(right, chosen) ? null : right)}
          />
        ) : (
          <LockedRight
            key={right.userEquitiesId ?? right.payType}
            right={right}
            onEditCarNo={() => onEditCarNo(right)}
          />
        ),
      )}
      {(none || offered.length === 0) && <p className={styles.none}>{none ?? '暂无可用权益'}</p>}
    </DiscountPopup>
  )
}

interface UsableRightProps {
  right: RightsItem
  /** The price of the whole wash, which the bank's right pays. */
  price: number
  checked: boolean
  onClick: () => void
}

/**
 * Ticking is exclusive, since the popup holds a single right. The amount shown is the whole price
 * for PAY_CCB_COUPON; for other types it is the right's own discount, or 0 if it has none.
 */
const UsableRight = ({ right, price, checked, onClick }: UsableRightProps) => (
  // biome-ignore lint/a11y/useSemanticElements: the whole row is the choice
  <button type="button" role="checkbox" aria-checked={checked} className={styles.row} onClick={onClick}>
    <strong>{right.equitiesName}</strong>
    <span className={styles.amount}>
      -¥{right.payType === enum_micro_pay.PAY_CCB_COUPON ? price : right.discountPrice || 0}
    </span>
    <RadioBtn active={checked} />
  </button>
)

/**
 * Adds to the name either that no plate is bound yet or which plate the right belongs to. The code
 * and the plate must agree: UNBOUND_CAR_NO with a plate present adds nothing.
 */
function plateNote({ disableUsedCode, carNo }: RightsItem) {
  if (disableUsedCode === 'UNBOUND_CAR_NO' && !carNo) return '（暂未绑定车牌）'
  return disableUsedCode === 'UN_MATCH_CAR_NO' && carNo ? `（${carNo}专享）` : ''
}

/** Rights with this `equitiesId` or a higher one stay with the plate that they were bound to. */
const FIXED_PLATE = 4

/**
 * Gives the text of the link, or undefined for no link. A right that needs no plate never gets
 * one.
 */
function plateLink({ isNeedCarNo, carNo, disableUsedCode, equitiesId }: RightsItem) {
  if (!isNeedCarNo) return undefined
  // A bound right can move only if the plate doesn't match and its number is below FIXED_PLATE: 3
  // gets the link, 4 doesn't. A missing number counts as 0 and gets it too.
  if (carNo) return disableUsedCode === 'UN_MATCH_CAR_NO' && (equitiesId ?? 0) < FIXED_PLATE ? '换绑权益' : undefined
  // With no plate bound, these two codes invite the driver to bind one; a right locked for another
  // reason shows only that reason.
  return disableUsedCode === 'UNBOUND_CAR_NO' || disableUsedCode === 'UN_SEND_OR_UNBOUND' ? '立即绑定' : undefined
}

/**
 * The row itself can't be tapped; the plate link, where there is one, is its only control.
 */
function LockedRight({ right, onEditCarNo }: { right: RightsItem; onEditCarNo: () => void }) {
  const link = plateLink(right)
  return (
    <div className={`${styles.row} ${styles.locked}`}>
      <div>
        <strong>
          {right.equitiesName}
          {plateNote(right)}
        </strong>
        <p>
          {right.disableUsedReason}
          {link && (
            <button type="button" onClick={onEditCarNo}>
              {link}
            </button>
          )}
        </p>
      </div>
      <RadioBtn disabled />
    </div>
  )
}
