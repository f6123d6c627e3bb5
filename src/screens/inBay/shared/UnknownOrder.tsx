import type { ComponentProps } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { NoOrder } from '@/components/order/NoOrder'

/** Stands in for a wash that the service doesn't know. Without an answer its page stays: the pause is there. */
export const UnknownOrder = (failed: ComponentProps<typeof NoOrder>) => (
  <>
    <PageHeader title="自助洗车" />
    <NoOrder {...failed} />
  </>
)
