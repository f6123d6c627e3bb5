/*
 * Renders the notice against a prepared order detail and checks whether the request to leave is on
 * the screen.
 */
import { act, cleanup, render, screen } from '@testing-library/react'
import { afterEach, expect, it } from 'vitest'
import type { OrderBaseInfo } from '@/api/washOrders'
import { answerCalls } from '../../../../tests/support/answers'
import { DriveOut } from './DriveOut'

/**
 * The last case is 6 minutes old, one more than the component allows.
 */
const MINUTE = 60_000

afterEach(cleanup)

it.each([
  { is: 'that has just ended', age: 0, told: true },
  { is: 'that an alarm has ended under the machine', age: 0, isAlarm: 1, told: false },
  { is: 'that somebody has stopped', age: 0, isEmergency: 1, told: false },
  { is: 'of this morning', age: 6 * MINUTE, told: false },
])('after a wash $is the driver is told to leave: $told', async ({ age, told, ...stop }) => {
  answerCalls({ detail: { code: 200, data: { orderId: 7, orderStatus: 5000, ...stop } } })
  const order = { orderStatus: 5000, serviceEndTime: Date.now() - age } as OrderBaseInfo
  await act(async () => void render(<DriveOut order={order} orderId="7" />))
  // A timer of zero lets the answer arrive and render before the screen is searched.
  await act(() => new Promise(resolve => setTimeout(resolve)))
  expect(!!screen.queryByText('请驶离洗车区域')).toBe(told)
})
