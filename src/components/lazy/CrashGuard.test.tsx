/*
 * Checks that `CrashGuard` replaces a crashed page with a notice and draws the page again on
 * request.
 */
import { render, screen } from '@testing-library/react'
import { expect, test, vi } from 'vitest'
import { CrashGuard } from './CrashGuard'

/**
 * Decides whether `Page` throws; it must change before the click, or the second try crashes too.
 */
let broken = true

function Page() {
  if (broken) throw new Error('broken')
  return <p>内容</p>
}

test('a crash inside a page shows a notice with a way back and another try', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  render(
    <CrashGuard>
      <Page />
    </CrashGuard>,
  )
  expect(screen.getByText('页面出错了')).toBeTruthy()
  expect(screen.getByRole('button', { name: '返回' })).toBeTruthy()
  broken = false
  screen.getByRole('button', { name: '重新打开' }).click()
  return screen.findByText('内容')
})
