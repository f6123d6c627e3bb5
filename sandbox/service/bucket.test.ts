/*
 * Runs the app's own upload function against the sandbox service, once with two pictures at the
 * same time and once with a refusal switched on at the desk.
 */
import { expect, test } from 'vitest'
import { uploadImg } from '@/api/uploadImg'
import { uploaded } from '@/constants/files'
import { settings } from '@/constants/settings'
import { prepareService } from '../../tests/support/service'

const { desk, turn } = prepareService()

test('pictures uploaded in one moment are seen again at addresses of their own', async () => {
  const pictures = ['iVBORw==', '/9j/4A==']
  // Both uploads start together, so keys made from the time alone would collide and one picture
  // would replace the other.
  const keys = await Promise.all(pictures.map(data => uploadImg(`data:image/png;base64,${data}`)))
  const back = keys.map(async key => {
    const answer = await fetch(settings.serviceOrigin + new URL(uploaded(key)).pathname)
    return Buffer.from(await answer.arrayBuffer()).toString('base64')
  })
  expect(await Promise.all(back)).toEqual(pictures)
})

test('an upload that the bucket refuses fails with a text for the driver', async () => {
  const before = await desk('bucket')
  await turn('bucket', 'refuse')
  await expect(uploadImg('data:image/png;base64,iVBORw==')).rejects.toBe('图片上传失败')
  // The bucket's contents are compared with those from before, which shows that a refused upload
  // stores nothing.
  expect(await desk('bucket')).toEqual(before)
})
