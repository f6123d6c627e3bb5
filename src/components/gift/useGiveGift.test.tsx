/*
 * Checks the hook behind the button that gives a gift, with the service and WeChat replaced by
 * fakes. The button must be free while the chat is open, and no chat may open once another page
 * covers the gift's page.
 */
import { act, cleanup, renderHook } from '@testing-library/react'
import type { ReactNode } from 'react'
import { afterEach, expect, it, vi } from 'vitest'
import { native } from '@/platform/native'
import { PageContext } from '@/platform/page'
import { createPage, pageStack } from '@/platform/pageStack'
import { answerCalls } from '../../../tests/support/answers'
import { useGiveGift } from './useGiveGift'

afterEach(() => {
  cleanup()
  pageStack.setState({ pages: [] })
  vi.restoreAllMocks()
})

it.each([
  { what: 'is free again while the driver stays in the chat', isLeft: false },
  { what: 'opens no chat over another page', isLeft: true },
])('the button that gives a gift $what', async ({ isLeft }) => {
  const page = createPage('/gift')
  // In the second case the driver has already gone on to another page, which lies above this one.
  pageStack.setState({ pages: isLeft ? [page, createPage('/machine')] : [page] })
  answerCalls({ createGiftReceiveLink: { code: 200, data: 'token' } })
  vi.spyOn(native.wechat, 'isInstalled').mockResolvedValue(true)
  // `chat` resolves when sharing begins. The share itself never completes, just as when the driver
  // stays in WeChat.
  const chat = new Promise(resolve => {
    vi.spyOn(native.wechat, 'shareMiniProgram').mockImplementation(() => {
      resolve('chat')
      return new Promise(() => {})
    })
  })
  const wrapper = ({ children }: { children: ReactNode }) => (
    <PageContext value={{ ...page, layer: null }}>{children}</PageContext>
  )
  const { result } = renderHook(useGiveGift, { wrapper })
  // The race ends with 'chat' if sharing began, or with false if `give` stopped before it.
  const opened = await act(() => Promise.race([result.current.give({ orderId: 7, picUrl: '' }), chat]))
  expect([opened, result.current.busy]).toEqual([isLeft ? false : 'chat', false])
})
