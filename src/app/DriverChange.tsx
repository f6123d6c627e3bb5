import { useEffect, useState } from 'react'
import { isOutdated } from '@/api/session'
import { DialogModel } from '@/components/dialog/DialogModel'
import { PageNotice } from '@/components/lazy/PageNotice'
import { useModule } from '@/loading/useModule'
import { onForeground } from '@/platform/foreground'
import { navigateBack } from '@/platform/navigation'
import type { Page } from '@/platform/pageStack'
import { reloadApp } from '@/platform/reloadApp'
import { holdsMachine } from './pageRegistry'

/** In milliseconds. Longer than a slow page takes, because another reload would begin it anew. */
const PATIENCE = 30_000

let lastReload = Number.NEGATIVE_INFINITY

/** A phone that wakes up and finds its network tries twice at once, and the browser may crash at a second reload. */
function mayReload() {
  const now = performance.now()
  if (now - lastReload < PATIENCE) return false
  lastReload = now
  return true
}
// a driver who goes back ends the reload
addEventListener('popstate', () => {
  lastReload = Number.NEGATIVE_INFINITY
})

/**
 * Loads the app anew when another tab has changed the driver. Until that succeeds, the former driver's pages are
 * covered, except one that stops a machine or leads there.
 */
export function DriverChange({ page }: { page?: Page }) {
  const [isChanged, change] = useState(false)
  useEffect(() => {
    const check = () => document.hidden || (isOutdated() && change(true))
    // another window beside this one may change the driver, too
    window.addEventListener('storage', check)
    const stop = onForeground(check)
    return () => {
      window.removeEventListener('storage', check)
      stop()
    }
  }, [])
  const { loss } = useModule(() => reloadApp([], mayReload), isChanged)
  return (
    <DialogModel
      show={isChanged && !holdsMachine(page)}
      zIndex={10_002}
      maskColor="var(--page)"
      label={loss?.title ?? '加载中'}
      onRequestClose={() => navigateBack()}
    >
      {loss ? <PageNotice {...loss} /> : <div className="ring" role="progressbar" aria-label="加载中" />}
    </DialogModel>
  )
}
