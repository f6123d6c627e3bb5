/**
 * Picks the button's text and action by the first case that fits: a failed login, a guest, a lock,
 * and last the way on. A locked result has no action, which is how the page knows to disable the
 * button.
 */
export type Visitor = 'unknown' | 'guest' | 'signedIn'

interface Checklist {
  driver: Visitor
  loginFailed: boolean
  left: number
}

export function confirmButton({ driver, loginFailed, left }: Checklist) {
  if (loginFailed) return { text: '网络异常，点击重试', action: 'logInAgain' } as const
  if (driver === 'guest') return { text: '确认完成', action: 'openLogin' } as const
  const isLocked = driver === 'unknown' || left > 0
  return isLocked ? { text: `确认完成（${left}秒后可点）` } : ({ text: '确认完成', action: 'goOn' } as const)
}
