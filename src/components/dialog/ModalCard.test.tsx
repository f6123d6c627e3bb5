/*
 * Checks that ModalCard remembers its own closing while `show` stays true. A new title alone must
 * not bring it back; `show` has to go to false and return to true.
 */
import { fireEvent, render, screen } from '@testing-library/react'
import { expect, test } from 'vitest'
import { ModalCard } from './ModalCard'

test('a card that closed itself comes back only when the page shows it anew', () => {
  const { rerender } = render(<ModalCard show title="设备离线" />)
  fireEvent.click(screen.getByRole('button', { name: '确定' }))
  rerender(<ModalCard show title="订单已取消" />)
  expect(screen.queryByRole('dialog')).toBeNull()
  rerender(<ModalCard show={false} />)
  rerender(<ModalCard show title="订单已取消" />)
  expect(screen.getByRole('dialog', { name: '订单已取消' })).toBeTruthy()
})
