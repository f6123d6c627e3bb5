import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { callHotLine } from '@/models/contact'
import { StatusBubble } from './StatusBubble'

interface OutOfReachProps {
  text: string
  /** The machine's own service line. */
  phone?: string
}

/** Stands in for the buttons of a machine that no command reaches: it may be moving. */
export const OutOfReach = ({ text, phone }: OutOfReachProps) => (
  <>
    <StatusBubble>{text}</StatusBubble>
    <FootBar>
      <Button onClick={() => callHotLine(phone)}>联系客服</Button>
    </FootBar>
  </>
)
