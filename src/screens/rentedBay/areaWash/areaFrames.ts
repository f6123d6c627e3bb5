export type AreaCommand =
  'enable' | 'disable' | 'startWater' | 'startBubble' | 'pause' | 'reset' | 'heartbeat' | `update ${string}`

const words: Partial<Record<AreaCommand, string>> = { startWater: 'water start', startBubble: 'bubble start' }

export const lineOf = (command: AreaCommand) => `kestro keyarea ${words[command] ?? command}\r\n`

export interface AreaFrame {
  /** The arm's travel along the car in percent, and its angle in degrees. */
  position?: number[]
  /** The areas that are still to be washed. */
  areas?: number[]
}

export function readFrame(text: string): AreaFrame | undefined {
  const [, json = ''] = text.match(/###application:(.*)###/s) ?? []
  try {
    const content = JSON.parse(json)
    const { position, arealist } = content
    return {
      ...(Array.isArray(position) && { position: position.map(Number) }),
      ...('arealist' in content && { areas: [...String(arealist ?? '')].map(Number) }),
    }
  } catch {
    return undefined
  }
}
