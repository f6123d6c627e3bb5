/*
 * Checks that an answer which comes after the logout doesn't bring back the member status of the
 * former driver.
 */
import { expect, it, vi } from 'vitest'
import { modelRegistry } from './modelRegistry'
import { createApp, getDispatch, getState } from './storeFactory'

it('keeps nothing of a driver who logs out while the member status loads', async () => {
  createApp({ models: modelRegistry })
  vi.stubGlobal('fetch', async () => Response.json({ status: 1, data: { currentLevel: 4, currentPoint: 800 } }))
  const refresh = () => getDispatch()({ type: 'vipModel/getUserVipInfo' })
  await refresh()
  // Shows that the same answer is stored when nobody logs out, so the check below doesn't pass for
  // want of data.
  expect(getState().vipModel.userVipInfo.currentPoint).toBe(800)

  const late = refresh()
  getDispatch()({ type: 'vipModel/logoutVipInfo' })
  await late
  expect(getState().vipModel.userVipInfo).toMatchObject({ currentLevel: 1, currentPoint: 0 })
  vi.unstubAllGlobals()
})
