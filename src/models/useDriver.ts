import { useLoad } from '@/loading/useLoad'
import { logInSoon } from './quietLogin'
import { useSelector } from './useSelector'

/** `userId` is undefined for guests, too; `isKnown` tells them from a phone whose user isn't known yet. */
export function useDriver() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const login = useLoad(userId === undefined ? 'login' : undefined, logInSoon)
  const isKnown = userId !== undefined
  return {
    userId: userId || undefined,
    isKnown,
    /** Before this the page can't know whether the driver has to log in. */
    isSettled: isKnown || login.failed,
    login,
  }
}

export type Driver = ReturnType<typeof useDriver>
