import { expect, test } from 'vitest'
import { guideViews } from './guide'

const day = { orderNo: 2, image: 'day', mark: '白天' }
const night = { orderNo: 1, image: '', imageNight: 'night', markNight: '夜晚' }
const both = { orderNo: 3, image: 'sun', imageNight: 'moon', mark: '右转' }

test.each([
  ['by day', [both, day, night], false, ['day 白天', 'sun 右转']],
  ['by night, with the other caption where its own is missing', [both, day, night], true, ['night 夜晚', 'moon 右转']],
  ['by night without pictures of the night', [day], true, ['day 白天']],
  ['by day without pictures of the day', [night], false, ['night 夜晚']],
])('the guide %s', (_, items, isNight, views) => {
  expect(guideViews(items, isNight).map(({ image, mark }) => `${image} ${mark}`)).toEqual(views)
})
