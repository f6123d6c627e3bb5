const SERVING = '2'
const ENDED = ['3', '4', '5']

export const isServing = (order?: { washOrderStatus: string } | null) => String(order?.washOrderStatus) === SERVING
export const hasRentalEnded = (order?: { washOrderStatus: string } | null) =>
  ENDED.includes(String(order?.washOrderStatus))

export const Refused = { orderGone: '106221', notExtended: '106179', timeUsedUp: '106192' } as const

export const codeOf = (failure: unknown) =>
  typeof failure === 'object' && failure && 'code' in failure ? String(failure.code) : undefined

/** Flags come as such or as text. */
export const isTrue = (flag: unknown) => ['true', '1'].includes(String(flag))
