/*
 * Leads to the invoice of a fuel order: it opens the order's web address if there is one, and
 * otherwise a dialog that sends the driver to the counter.
 */
import { useState } from 'react'
import type { IRefuelOrder } from '@/api/refuelling'
import { ModalCard } from '@/components/dialog/ModalCard'
import { Button } from '@/components/parts/Button'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'

/**
 * A relative invoiceUrl is resolved against settings.webOrigin, while an absolute one keeps its
 * own host.
 */
export function InvoiceButton({ invoiceUrl }: Pick<IRefuelOrder, 'invoiceUrl'>) {
  const [isOpen, setOpen] = useState(false)
  const close = () => setOpen(false)
  return (
    <>
      <Button
        look="quiet"
        onClick={() => (invoiceUrl ? navigateToWeb(new URL(invoiceUrl, settings.webOrigin).href) : setOpen(true))}
      >
        开发票
      </Button>
      <ModalCard
        show={isOpen}
        title="油站开票"
        info="本站点不支持线上开发票，请到柜台开发票"
        btnText="知道了"
        confirmFn={close}
        hideFn={close}
      />
    </>
  )
}
