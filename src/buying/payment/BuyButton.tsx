import type { ComponentProps } from 'react'
import { Button } from '@/components/parts/Button'

interface BuyButtonProps extends ComponentProps<typeof Button> {
  purchase: { busy: boolean; isPending: boolean }
}

/** Can't be tapped during a purchase. While a late payment is awaited, the button says so. */
export const BuyButton = ({ purchase, busy, disabled, children, ...rest }: BuyButtonProps) => (
  <Button {...rest} busy={busy || purchase.busy} disabled={disabled || purchase.isPending}>
    {purchase.isPending ? '支付确认中' : children}
  </Button>
)
