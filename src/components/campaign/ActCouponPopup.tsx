import { useEffect } from 'react'
import type { Campaign } from '@/api/activities'
import { reportAction } from '@/models/reportAction'
import { useLatest } from '@/platform/page'
import { DialogModel } from '../dialog/DialogModel'
import { CloseButton } from '../parts/CloseButton'
import { AppImage } from '../pictures/AppImage'
import styles from './campaign.module.css'
import { useClaim } from './useClaim'

interface ActCouponPopupProps {
  show: boolean
  actCouponInfo?: Campaign
  /** Closes the popup; "byUser" when the driver dismissed it. */
  toggleShow: (reason?: 'byUser') => void
  /** The event that analytics knows this popup by. */
  trackName: string
}

/** A campaign's picture over the page. A tap takes its coupons and follows its link. */
export function ActCouponPopup({ show, actCouponInfo: campaign, toggleShow, trackName }: ActCouponPopupProps) {
  const report = useLatest((action: string, more?: object) =>
    reportAction(trackName, action, { id: campaign?.resourceId, name: campaign?.name }, more),
  )
  const claim = useClaim(campaign, toggleShow, report)
  // biome-ignore lint/correctness/useExhaustiveDependencies: another event name is another showing
  useEffect(() => {
    if (show) report('show')
  }, [show, trackName, report])

  const dismiss = () => toggleShow('byUser')
  return (
    <DialogModel show={show} toggleShow={dismiss} label={campaign?.name}>
      <AppImage
        src={campaign?.pictureUrl}
        mode="widthFix"
        alt={campaign?.name}
        className={styles.picture}
        onClick={claim}
      />
      <CloseButton isBelow onClick={dismiss} />
    </DialogModel>
  )
}
