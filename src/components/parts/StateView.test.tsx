/*
 * Checks that a failed load shows the service's own reason if there is one, the given detail
 * otherwise, and that it can be repeated.
 */
import { act, render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { retryFailed } from '@/platform/retries'
import { StateView } from './StateView'

const REASON = '系统维护中，请 22:00 后再试'
const OFFLINE = '请检查网络后重试'

test.each([
  { what: 'the service, which says why', failure: { code: 500, msg: REASON }, says: REASON },
  { what: 'the service, which says nothing', failure: { code: 500 }, says: OFFLINE },
  { what: 'the network', failure: { errMsg: 'request:fail Failed to fetch' }, says: OFFLINE },
  { what: 'the app itself', failure: new Error('no amount'), says: OFFLINE },
])('a load that has failed by $what explains itself, and is repeated', async ({ failure, says }) => {
  const reload = vi.fn()
  const { container, unmount } = render(<StateView cause={{ failure, reload }} title="车型加载失败" detail={OFFLINE} />)
  expect(container.querySelector('p')?.textContent).toBe(says)
  // The button itself runs `retryFailed`, so the click and the direct call below take the same
  // way, each adding one call of `reload`.
  await act(async () => screen.getByRole('button', { name: '重试' }).click())
  await act(async () => retryFailed())
  expect(reload).toHaveBeenCalledTimes(2)
  unmount()
})
