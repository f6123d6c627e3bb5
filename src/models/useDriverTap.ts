import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { useLatest, useWhenOnTop } from '@/platform/page'
import { useDriver } from './useDriver'

/** For what only a driver can do: a guest is led to the login, and whoever comes back as a driver goes on from the tap. */
export function useDriverTap<Values extends unknown[]>(run: (...values: Values) => unknown) {
  const { userId } = useDriver()
  const whenOnTop = useWhenOnTop()
  const goOn = useLatest((...values: Values) => void (userId && run(...values)))
  return (...values: Values) => {
    if (userId) return void run(...values)
    navigateTo(pages.login())
    whenOnTop(() => goOn(...values))
  }
}
