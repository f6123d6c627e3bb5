/*
 * Checks which pictures and captions guideViews picks by day and by night, with each view joined
 * into one string for comparison.
 */
import { expect, test } from 'vitest'
import { guideViews } from './guide'

const bare = { image: '', imageNight: '', mark: '', markNight: '' }
const day = { ...bare, image: 'day', mark: '白天' }
const night = { ...bare, imageNight: 'night', markNight: '夜晚' }
/**
 * Has no caption for the night, so by night 'moon' is expected with the caption of the day.
 */
const both = { ...bare, image: 'sun', imageNight: 'moon', mark: '右转' }

test.each([
  ['by day', [day, both], false, ['day 白天', 'sun 右转']],
  ['by night, with the other caption where its own is missing', [night, both], true, ['night 夜晚', 'moon 右转']],
  ['by night without pictures of the night', [day], true, ['day 白天']],
  ['by day without pictures of the day', [night], false, ['night 夜晚']],
])('the guide %s', (_, items, isNight, views) => {
  expect(guideViews(items, isNight).map(({ image, mark }) => `${image} ${mark}`)).toEqual(views)
})
