/*
 * Shows a campaign as one large picture in a dialog. A tap on the picture starts the claim, while
 * the close button and the dialog's own closing dismiss it. The caller owns `show`, so closing
 * only goes through `toggleShow`.
 */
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
  toggleShow: (reason?: 'byUser') => void
  trackName: string
}

export function ActCouponPopup({ show, actCouponInfo: campaign, toggleShow, trackName }: ActCouponPopupProps) {
  const report = useLatest((action: string, more?: object) =>
    reportAction(trackName, action, { id: campaign?.resourceId, name: campaign?.name }, more),
  )
  // The claim hook calls `toggleShow` without a reason, which lets the owner tell a claim or a
  // trip to the login page from a dismissal.
  const claim = useClaim(campaign, toggleShow, report)
  // biome-ignore lint/correctness/useExhaustiveDependencies: a popup that gets another event name counts as shown again
  useEffect(() => {
    if (show) report('show')
  }, [show, trackName, report])

  // Only this path passes 'byUser'.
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
