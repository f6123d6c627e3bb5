/*
 * Runs stationText against a table of known situations and compares the wording a driver gets.
 * Rows start from a located driver looking at a product that isn't a right, and override what
 * differs. They cover a station found, none found and no position.
 */
import { expect, it } from 'vitest'
import type { Usable } from '@/api/mall'
import { Spread } from './reach'
import { stationText } from './stationText'

const at = (name: string): Usable => ({ nearestUsableFactory: { id: name, name, address: '', distance: 800 } })
const found = { isRight: false, isLocated: true, stationCount: undefined }

it.each([
  [
    { ...found, entries: [at('甲站'), at('甲站')], spread: Spread.oneStation },
    '附近「甲站」可用',
    '下滑查看优惠券更多可用站点',
  ],
  [{ ...found, entries: [{}, at('乙站')], spread: Spread.several }, '附近「乙站」可用', '下滑查看优惠券具体可用站点'],
  [{ ...found, entries: [{}], spread: Spread.none }, '附近暂无可用站点', undefined],
  [
    { ...found, isRight: true, stationCount: 1, entries: [at('丙站')], spread: Spread.oneStation },
    '附近「丙站」可用',
    '点击查看站点位置',
  ],
  [
    { ...found, isRight: true, stationCount: 4, entries: [], spread: Spread.none },
    '附近暂无可用站点',
    '点击查看更多可用站点',
  ],
  [
    { ...found, isLocated: false, entries: [at('甲站')], spread: Spread.oneStation },
    '开启定位，发现身边更多洗车优惠',
    '点击去开启',
  ],
])('tells where a product can be used (%#)', (known, text, more) => {
  // toMatchObject accepts further fields, such as the note that comes without a station; more is
  // compared only in rows that give it.
  expect(stationText(known)).toMatchObject({ text, ...(more && { more }) })
})
