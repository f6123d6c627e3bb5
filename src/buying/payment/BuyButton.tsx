import type { ComponentProps } from 'react'
import { Button } from '@/components/parts/Button'

interface BuyButtonProps extends ComponentProps<typeof Button> {
  purchase: { busy: boolean; isPending: boolean }
}

/** Shut while its purchase is under way. It says so where the driver has the screen back and the money is still awaited. */
export const BuyButton = ({ purchase, busy, disabled, children, ...rest }: BuyButtonProps) => (
  <Button {...rest} busy={busy || purchase.busy} disabled={disabled || purchase.isPending}>
    {purchase.isPending ? '支付确认中' : children}
  </Button>
)
