/*
 * Shows the offer of a member right, with the friend's number and a button to claim it. It holds
 * no state: showing, closing and the busy button are ruled by the caller.
 */
import { IconGift } from '@tabler/icons-react'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { CloseButton } from '@/components/parts/CloseButton'
import { isMobile } from '@/utils/mobile'
import styles from './claim.module.css'

interface RightClaimModalProps {
  show: boolean
  invitePhone?: string
  busy: boolean
  onClose: () => void
  onClaim: () => void
}

/**
 * The number is shown only if `isMobile` accepts it, otherwise a dash stands there.
 */
export const RightClaimModal = ({ show, invitePhone = '', busy, onClose, onClaim }: RightClaimModalProps) => (
  <DialogModel show={show} label="收到一份专属会员权益！">
    <div className={styles.card}>
      <h2>收到一份专属会员权益！</h2>
      <p>来自好友：{isMobile(invitePhone) ? invitePhone : '-'}</p>
      <IconGift stroke={1.1} aria-hidden />
      <Button busy={busy} onClick={onClaim}>
        立即领取
      </Button>
    </div>
    <CloseButton isBelow onClick={onClose} />
  </DialogModel>
)
