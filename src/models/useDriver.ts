import { useLoad } from '@/loading/useLoad'
import { logInSoon } from './quietLogin'
import { useSelector } from './useSelector'

/** Who holds the phone. */
export function useDriver() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const login = useLoad(userId === undefined ? 'login' : undefined, logInSoon)
  const isKnown = userId !== undefined
  return {
    userId: userId || undefined,
    isKnown,
    /** Until then nobody knows whether the driver has to sign in. */
    isSettled: isKnown || login.failed,
    login,
  }
}

export type Driver = ReturnType<typeof useDriver>
