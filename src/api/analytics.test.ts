/*
 * Makes sure that a failure report carries the log text but not the stored id of the phone. The id
 * is set first, as its absence would otherwise prove nothing.
 */
import { expect, it, vi } from 'vitest'
import { native } from '@/platform/native'
import { setStorage } from '@/platform/storage'
import { Analytics } from './analytics'

it('tells of a failed request, but not on whose phone', () => {
  const report = vi.spyOn(native.analytics, 'onEventObject').mockImplementation(() => {})
  setStorage('w_openid', 'device-1')
  Analytics.onFailure('{"url":"/x"}')
  expect(report).toHaveBeenCalledWith('api_error_log', expect.objectContaining({ log: '{"url":"/x"}' }))
  expect(JSON.stringify(report.mock.calls)).not.toContain('device-1')
  report.mockRestore()
})
