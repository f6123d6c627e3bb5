/*
 * Draws the survey card for two different sources, the second with a margin above it.
 */
import { NpsCard } from '@/components/survey/NpsCard'

export const config = { background: '#f5f5f5' }

export default function Survey() {
  return (
    <div style={{ padding: 12 }}>
      <NpsCard source={2} sourceDetail="101" />
      <NpsCard source={3} sourceDetail="5001" style={{ marginTop: 12 }} />
    </div>
  )
}
