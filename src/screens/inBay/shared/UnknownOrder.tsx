import { PageHeader } from '@/components/header/PageHeader'
import { NoOrder } from '@/components/order/NoOrder'

/** Stands in for a wash that the service doesn't know. Without an answer its page stays: the pause is there. */
export const UnknownOrder = ({ failure }: { failure: unknown }) => (
  <>
    <PageHeader title="自助洗车" />
    <NoOrder failure={failure} />
  </>
)
