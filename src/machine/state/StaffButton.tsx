import { callHotLine } from '@/models/contact'
import { OperationButton } from './OperationButton'

/** Stands beside the pause of an arm that may not hear it. */
export const StaffButton = ({ phone }: { phone?: string }) => (
  <OperationButton look="quiet" busy={false} onClick={() => callHotLine(phone)}>
    联系客服
  </OperationButton>
)
