/*
 * Checks the default tags and how a station's own text replaces or removes them.
 */
import { expect, test } from 'vitest'
import { stationTags } from './stationTags'

test.each([
  [undefined, ['不限时长', '文明排队']],
  [{}, ['半小时免费停车', '出入无忧']],
  [{ locationType: 2 }, ['不限时长', '文明排队']],
  [{ outerDescText: '地下车库' }, ['地下车库', '出入无忧']],
  [{ outerDescText: '+限高两米+夜间开放' }, ['限高两米']],
])('%o recommends a station with %o', (told, tags) => {
  // Fields that a case doesn't name are empty strings, while undefined goes through unchanged.
  const silent = { outerDescText: '', descText1: '', descText3: '', routeImage: '' }
  expect(stationTags(told && { ...silent, ...told })).toEqual(tags)
})
