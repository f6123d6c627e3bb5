import { type ReactNode, useEffect, useRef, useState } from 'react'
import { failureText } from '@/api/answer'
import { PageNotice } from '@/components/lazy/PageNotice'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { logInSoon } from '@/models/quietLogin'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'
import { usePageShown } from '@/platform/page'

const openLogin = () => navigateTo(pages.login())

interface DriverGuardProps {
  /** The driver may have to stop a machine on this page, so it opens before the login has been answered. */
  holdsMachine?: boolean
  children: ReactNode
}

/** Guests are led to the login only once. A driver who logs out can see the page until leaving it. */
export function DriverGuard({ holdsMachine, children }: DriverGuardProps) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const shown = usePageShown()
  const [isOpen, open] = useState(!!userId)
  const login = useLoad(userId === undefined && !isOpen ? 'login' : undefined, logInSoon)
  const wasAsked = useRef(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: a log-out closes the page only when the driver comes back to it
  useEffect(() => open(!!userId), [shown])
  useEffect(() => {
    if (userId) open(true)
    if (userId !== 0 || !shown || isOpen || wasAsked.current) return
    wasAsked.current = true
    openLogin()
  }, [userId, shown, isOpen])

  if (isOpen || (holdsMachine && userId !== 0)) return children
  if (login.failed) return <PageNotice cause={login} title={failureText(login.failure, '网络异常')} />
  if (userId === 0)
    return <PageNotice cause="guest" title="登录后即可查看" action={{ text: '去登录', run: openLogin }} />
  return <div className="ring" role="progressbar" aria-label="加载中" />
}
