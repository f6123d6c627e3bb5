/*
 * Checks the reason that is reported when an order fails: a message goes out in quotes, a missing
 * one as an empty pair of quotes, and a failed request as networkError.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { Analytics } from '@/api/analytics'
import { modelRegistry } from '@/models/modelRegistry'
import { createApp } from '@/models/storeFactory'
import { reportUnordered } from './reports'

// Each case starts with a newly created app. The void keeps its result from vitest, which would
// run a returned function as a cleanup.
beforeEach(() => void createApp({ models: modelRegistry }))

it.each([
  [{ code: 500, msg: '设备忙' }, '"设备忙"'],
  [{ code: 500 }, '""'],
  ['系统繁忙', '"系统繁忙"'],
  [{ errMsg: 'request:fail timeout' }, 'networkError'],
])('an order that ended with %o reports %s', (failure, reason) => {
  // The spy stands in for the real method, so nothing is sent.
  const report = vi.spyOn(Analytics, 'onEventObject').mockReturnValue()
  reportUnordered(failure)
  expect(report).toHaveBeenCalledWith('save_order', expect.objectContaining({ status: 'fail', reason }), false)
})
