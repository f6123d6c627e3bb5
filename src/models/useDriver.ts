import { useLoad } from '@/platform/useLoad'
import { inTime } from '@/utils/inTime'
import { logInQuietly } from './quietLogin'
import { useSelector } from './useSelector'

/** Nobody has to wait for a login in front of a machine. */
const PATIENCE = 6000

/** Who holds the phone. */
export function useDriver() {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const login = useLoad(userId === undefined ? 'login' : undefined, () => inTime(logInQuietly(), PATIENCE))
  return { userId: userId || undefined, isKnown: userId !== undefined, login }
}

export type Driver = ReturnType<typeof useDriver>
