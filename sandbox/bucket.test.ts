/*
 * Sends pictures through the app's own upload function to the running service, once with success
 * and once with a refusal.
 */
import { expect, test } from 'vitest'
import { storedImage, uploadImg } from '@/api/uploadImg'
import { settings } from '@/constants/settings'
import { prepareService } from '../tests/support/service'

prepareService()

test('an uploaded picture can be seen at its address', async () => {
  const key = await uploadImg('data:image/png;base64,iVBORw==')
  const { pathname } = new URL(storedImage(key))
  // Only the path of the address is kept, so the request reaches the service under test whatever
  // host storedImage names.
  const back = await fetch(settings.serviceOrigin + pathname)
  expect(Buffer.from(await back.arrayBuffer()).toString('base64')).toBe('iVBORw==')
})

test('what the bucket refuses fails with a text for the driver', async () => {
  await expect(uploadImg('data:text/html,no picture')).rejects.toBe('图片上传失败')
})
