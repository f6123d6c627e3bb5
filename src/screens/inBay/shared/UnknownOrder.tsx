import { PageHeader } from '@/components/header/PageHeader'
import { NoOrder } from '@/components/order/NoOrder'

/** Not for a request that failed: then the page of the wash stays, because it has the pause button. */
export const UnknownOrder = ({ failure }: { failure: unknown }) => (
  <>
    <PageHeader title="自助洗车" />
    <NoOrder failure={failure} />
  </>
)
