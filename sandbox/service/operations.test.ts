/*
 * Checks the bay and refuelling calls through the app's own API functions against the prepared
 * service. The first test follows login, dictionary and picture storage; the second compares
 * signatures made with the right and a wrong key.
 */
import { expect, test } from 'vitest'
import { kestroLogin } from '@/api/bayLogin'
import { getImgResource, getSysDictItemMap, uploadImage } from '@/api/operations'
import { getOrderInfoApi, updateWindowConfirmApi } from '@/api/refuelling'
import { settings } from '@/constants/settings'
import { prepareService } from '../../tests/support/service'

prepareService()

test('after the bay login names are known, and a stored picture comes back', async () => {
  const names = () => getSysDictItemMap({ subSystemCode: 'hv', entryCode: 'cover_mode' })
  // The same call is made before and after the login, so that only the login can explain the
  // difference.
  await expect(names()).rejects.toEqual({})
  await kestroLogin()
  expect(await names()).toEqual({ 1: '自己开', 2: '机器人帮我开' })

  const key = await uploadImage('data:image/png;base64,iVBORw==')
  const { [key]: stored } = await getImgResource(`${key},unknown`)
  const back = await fetch(settings.serviceOrigin + stored.previewUrl)
  expect(Buffer.from(await back.arrayBuffer()).toString('base64')).toBe('iVBORw==')
})

test('refuelling calls count only with the right signature', async () => {
  await kestroLogin()
  // Waits for both calls even if one fails. They may be refused for other reasons; the test looks
  // only for the signature refusal.
  const ask = () =>
    Promise.allSettled([getOrderInfoApi({ id: 7 }), updateWindowConfirmApi({ coverMode: '1', oilPayType: '2' })])
  const refused = { status: 'rejected', reason: { code: 'refused', message: '签名错误' } }
  expect(await ask()).not.toContainEqual(refused)
  // Changes the key on the app's side only, so the service computes another signature and refuses
  // both calls.
  settings.refuelSigningKey = 'another key'
  expect(await ask()).toEqual([refused, refused])
})
