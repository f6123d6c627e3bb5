import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { callHotLine } from '@/models/contact'
import { StatusBubble } from './StatusBubble'

interface OutOfReachProps {
  text: string
  phone?: string
}

/** Replaces the buttons of a machine that gets no commands any more, and may still be moving. */
export const OutOfReach = ({ text, phone }: OutOfReachProps) => (
  <>
    <StatusBubble>{text}</StatusBubble>
    <FootBar>
      <Button onClick={() => callHotLine(phone)}>联系客服</Button>
    </FootBar>
  </>
)
