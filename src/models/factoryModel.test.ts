/*
 * Checks which two texts describeStation picks for a missing, an empty, a single and a divided
 * description.
 */
import { expect, it } from 'vitest'
import { describeStation } from './factoryModel'

it.each([
  { description: undefined, tags: ['不限时长', '文明排队'] },
  { description: { outerDescText: '' }, tags: ['半小时免费停车', '出入无忧'] },
  { description: { locationType: 2 }, tags: ['不限时长', '文明排队'] },
  { description: { outerDescText: '地下车库' }, tags: ['地下车库', '出入无忧'] },
  { description: { outerDescText: '+限高两米+夜间开放' }, tags: ['', '限高两米'] },
])('recommends a station with $tags', ({ description, tags }) => {
  const { defaultText1, defaultText2 } = describeStation(description)
  expect([defaultText1, defaultText2]).toEqual(tags)
})
