/*
 * Draws the two buttons under the closing terms: one that asks for the closing and one that by
 * default goes back a page. `disabled` locks both at once.
 */
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { navigateBack } from '@/platform/navigation'

interface LogoffButtonBarProps {
  confirm: () => void
  confirmText?: string
  cancel?: () => void
  disabled?: boolean
}

export const LogoffButtonBar = ({
  confirm,
  confirmText = '申请注销',
  cancel = () => navigateBack(),
  disabled,
}: LogoffButtonBarProps) => (
  <FootBar>
    <Button look="quiet" disabled={disabled} onClick={confirm}>
      {confirmText}
    </Button>
    <Button disabled={disabled} onClick={cancel}>
      再想想
    </Button>
  </FootBar>
)
