import { type ReactNode, useEffect, useRef, useState } from 'react'
import { PageNotice } from '@/components/lazy/PageNotice'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { logInSoon } from '@/models/quietLogin'
import { useSelector } from '@/models/useSelector'
import { navigateTo } from '@/platform/navigation'
import { usePageShown } from '@/platform/page'

const openLogin = () => navigateTo(pages.login())

interface DriverGuardProps {
  /** On a bad network the page keeps trying: the driver may have to stop something. */
  holdsMachine?: boolean
  children: ReactNode
}

/**
 * Shows a page to drivers only. A guest is led to the login once by itself, and then by a button. Who logs out on the
 * page keeps it until it is left.
 */
export function DriverGuard({ holdsMachine, children }: DriverGuardProps) {
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  const shown = usePageShown()
  const [isOpen, open] = useState(!!userId)
  const login = useLoad(userId === undefined && !isOpen ? 'login' : undefined, logInSoon)
  const wasAsked = useRef(false)

  // biome-ignore lint/correctness/useExhaustiveDependencies: only coming back can close it
  useEffect(() => open(!!userId), [shown])
  useEffect(() => {
    if (userId) open(true)
    if (userId !== 0 || !shown || isOpen || wasAsked.current) return
    wasAsked.current = true
    openLogin()
  }, [userId, shown, isOpen])

  if (isOpen || (holdsMachine && userId !== 0)) return children
  if (login.failed) return <PageNotice cause="offline" title="网络异常" retry={login.reload} />
  if (userId === 0)
    return <PageNotice cause="guest" title="登录后即可查看" action={{ text: '去登录', run: openLogin }} />
  return <div className="ring" role="progressbar" aria-label="加载中" />
}
