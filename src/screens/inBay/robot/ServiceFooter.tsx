import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'

interface ServiceFooterProps {
  /** Undefined until the app knows whether the machine sells more time. The button's place then stays free. */
  isExtend?: boolean
  onClose: () => void
  onExtend: () => void
}

export const ServiceFooter = ({ isExtend, onClose, onExtend }: ServiceFooterProps) => (
  <FootBar>
    <Button look="danger" onClick={onClose}>
      结束订单
    </Button>
    {isExtend !== false && (
      <Button look="quiet" style={{ visibility: isExtend ? undefined : 'hidden' }} onClick={onExtend}>
        延长时间
      </Button>
    )}
  </FootBar>
)
