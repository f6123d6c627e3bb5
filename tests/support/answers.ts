import { vi } from 'vitest'

type Call = Record<string, string>

/**
 * Answers the app's calls by the last part of their paths; a function gets the values of the call. A call without an
 * answer fails as on a phone without a network.
 */
export function answerCalls(answers: Record<string, unknown>) {
  const calls: (Call & { path: string })[] = []
  vi.stubGlobal('fetch', async (address: string, { body }: RequestInit = {}) => {
    const { pathname, searchParams } = new URL(address)
    const path = pathname.split('/').at(-1) ?? ''
    const isJson = typeof body === 'string' && body.startsWith('{')
    const sent = isJson ? JSON.parse(body) : Object.fromEntries(new URLSearchParams(String(body ?? '')))
    const call = { ...Object.fromEntries(searchParams), ...sent, path }
    calls.push(call)
    if (!(path in answers)) throw new Error('no network')
    const given = answers[path]
    return Response.json(await (typeof given === 'function' ? given(call) : given))
  })
  return calls
}
