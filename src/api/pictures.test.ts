/*
 * Checks that `completePictures` changes picture paths at any depth and leaves all else alone.
 */
import { expect, it } from 'vitest'
import { settings } from '@/constants/settings'
import { completePictures } from './pictures'

it('a picture named by path stands on the host of the screens, wherever it is in a record', () => {
  settings.assetOrigin = 'https://static.example.com'
  const gift = {
    picUrl: 'http://cdn.example.com/card.png',
    content: '/not/a/picture.png',
    goods: [{ pictureUrl: '/mall/wash.png', previewImage: '' }, null, { pictureUrl: 'mall/card.png', id: 7 }],
  }
  // The whole address, the empty text, null and `content`, which isn't a picture field, stay as
  // they were; paths work with or without a leading slash.
  expect(completePictures(gift)).toEqual({
    ...gift,
    goods: [
      { pictureUrl: 'https://static.example.com/mall/wash.png', previewImage: '' },
      null,
      { pictureUrl: 'https://static.example.com/mall/card.png', id: 7 },
    ],
  })
})
