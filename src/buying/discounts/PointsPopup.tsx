/*
 * Shows the driver's points in one of two forms, chosen by the payment type. Points at the partner
 * are only compared with what a wash costs, and confirming them changes nothing. A member's points
 * can be ticked or unticked; the tick is kept in the popup and reaches the order through
 * `onChange` on confirming.
 */
import { useState } from 'react'
import type { PointPayBase } from '@/api/member'
import type { PartnerPoints } from '@/api/partnerPayments'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { enum_micro_pay } from '@/constants/payment'
import { useSelector } from '@/models/useSelector'
import { PARTNER_WASH_POINTS, type PayTypeOption } from '../payment/payOptions'
import { DiscountPopup } from './DiscountPopup'
import type { OrderPrices } from './orderPrices'
import styles from './points.module.css'
import picture from './points.svg'
import { pointsStatus } from './pointsStatus'

interface MemberPoints {
  supported: boolean
  used: boolean
  pointRule?: PointPayBase
  prices: OrderPrices
  rightsType?: number
}

interface PointsPopupProps extends MemberPoints {
  onClose: () => void
  onChange: (usePoint: boolean) => void
  payType?: number
  payTypeList: PayTypeOption[]
  /** The driver's points at the fuel company. */
  yjPoint?: PartnerPoints | null
}

export function PointsPopup({ payType, payTypeList, yjPoint, ...popup }: PointsPopupProps) {
  const [first, ...others] = payTypeList
  // A single payment type on offer counts as the chosen one even before `payType` is set. With two
  // or more, `payType` alone decides; with none, this is undefined.
  const onlyType = others.length ? undefined : first?.type
  const isPartner = [payType, onlyType].includes(enum_micro_pay.YJ_POINT)
  return isPartner ? (
    <PartnerPopup {...popup} points={yjPoint?.point ?? 0} />
  ) : (
    <MemberPopup {...popup} payType={payType} />
  )
}

type PopupProps = Pick<PointsPopupProps, 'onClose' | 'onChange'>
type MemberProps = PopupProps & MemberPoints & Pick<PointsPopupProps, 'payType'>

/**
 * There is nothing to tick, so confirming just closes the popup and `onChange` is left unused. A
 * balance that isn't known arrives as 0.
 */
function PartnerPopup({ onClose, points }: PopupProps & { points: number }) {
  // A balance of exactly PARTNER_WASH_POINTS is enough. Below it the confirm button is disabled
  // and the text says that the points fall short.
  const isEnough = points >= PARTNER_WASH_POINTS
  return (
    <DiscountPopup title="易捷积分" picture={picture} onClose={onClose} onConfirm={isEnough ? onClose : undefined}>
      <div className={styles.row}>
        <Balance label="易捷积分" points={points} />
        <span className={styles.status}>
          <RadioBtn active disabled={!isEnough} />
          {`${PARTNER_WASH_POINTS}积分抵用一次${isEnough ? '' : '，积分不足'}`}
        </span>
      </div>
    </DiscountPopup>
  )
}

function MemberPopup({ onClose, onChange, used, pointRule, ...order }: MemberProps) {
  // A member whose balance isn't known is treated as having 0 points.
  const points = useSelector(({ vipModel }) => vipModel.userVipInfo.currentPoint ?? 0)
  // Undefined until the first tap. Up to then the tick follows `used`, even if that changes while
  // the popup is open; afterwards the tap wins.
  const [picked, pick] = useState<boolean>()
  const checked = picked ?? used

  // `order` carries what is left of the props: supported, prices, rightsType and payType. The
  // status gives both the text of the row and whether it is locked.
  const status = pointsStatus({ points, baseNum: pointRule?.baseNum, ...order })
  // The value is reported even if nothing was tapped, in which case it equals `used`. Closing the
  // popup any other way drops the tick.
  const confirm = () => {
    onChange(checked)
    onClose()
  }
  return (
    <DiscountPopup title="积分抵扣" picture={picture} onClose={onClose} onConfirm={confirm}>
      {/* biome-ignore lint/a11y/useSemanticElements: the whole row is the choice */}
      <button
        type="button"
        role="checkbox"
        aria-checked={checked}
        className={styles.row}
        disabled={status.locked}
        onClick={() => pick(!checked)}
      >
        <Balance label="我的积分" points={points} />
        <span className={styles.status}>
          <RadioBtn active={checked} disabled={status.locked} />
          {status.text}
        </span>
      </button>
      <p className={styles.rule}>
        20积分抵扣1元，40积分抵扣2元，100积分抵扣5元，200积分抵扣10元，洗车金额不足抵扣金额时，按实际洗车金额抵扣
      </p>
    </DiscountPopup>
  )
}

const Balance = ({ label, points }: { label: string; points: number }) => (
  <span className={styles.balance}>
    {label}
    <strong>{points}</strong>
  </span>
)
