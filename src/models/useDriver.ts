import { useLoad } from '@/platform/useLoad'
import { logInSoon } from './quietLogin'
import { useSelector } from './useSelector'

/** Who holds the phone. */
export function useDriver() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const login = useLoad(userId === undefined ? 'login' : undefined, logInSoon)
  return { userId: userId || undefined, isKnown: userId !== undefined, login }
}

export type Driver = ReturnType<typeof useDriver>
