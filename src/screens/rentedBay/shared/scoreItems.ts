import type { Numeric } from '@/api/records'

/** What drivers rate a bay by. */
export const scoreItems = [
  { key: 'washPrice', name: '洗车价格' },
  { key: 'waterPressure', name: '冲洗水压' },
  { key: 'foamEffect', name: '泡沫效果' },
]

interface Score {
  key: string
  name: string
  value: number
}

const unrated = () => scoreItems.map(item => ({ ...item, value: 0 }))

/** The scores of a saved rating; none that can't be read. */
export function readScores(content?: string): Score[] {
  try {
    const scores: { key: string; name?: string; val: Numeric }[] = JSON.parse(content || 'null')
    return scores.map(({ key, name = '', val }) => ({
      key,
      name: scoreItems.find(item => item.key === key)?.name ?? name,
      value: Number(val) || 0,
    }))
  } catch {
    return unrated()
  }
}
