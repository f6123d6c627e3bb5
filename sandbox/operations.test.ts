/*
 * Checks that dictionary names are refused before the bay login and delivered after it, and that
 * an uploaded picture returns unchanged.
 */
import { expect, test } from 'vitest'
import { kestroLogin } from '@/api/bayLogin'
import { getImgResource, getSysDictItemMap, uploadImage } from '@/api/operations'
import { settings } from '@/constants/settings'
import { prepareService } from '../tests/support/service'

prepareService()

test('after the bay login names are known, and a stored picture comes back', async () => {
  // A function, so that each use sends a new request.
  const names = () => getSysDictItemMap({ subSystemCode: 'hv', entryCode: 'cover_mode' })
  await expect(names()).rejects.toEqual({})
  await kestroLogin()
  expect(await names()).toEqual({ 1: '自己开', 2: '机器人帮我开' })

  const key = await uploadImage('data:image/png;base64,iVBORw==')
  // Asks for an unknown key as well, which must not spoil the known one.
  const { [key]: stored } = await getImgResource(`${key},unknown`)
  const back = await fetch(settings.serviceOrigin + stored.previewUrl)
  expect(Buffer.from(await back.arrayBuffer()).toString('base64')).toBe('iVBORw==')
})
