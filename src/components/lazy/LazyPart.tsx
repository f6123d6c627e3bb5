import { useCallback, useEffect, useState } from 'react'
import { CrashGuard } from './CrashGuard'
import type { LazyModule } from './lazyModule'
import { PageNotice } from './PageNotice'

/** Shows a module's component; says that it is on its way, can't be fetched, or has crashed. */
export function LazyPart({ module }: { module: LazyModule }) {
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading')
  const fetchIt = useCallback(() => {
    if (module.component) return
    setState('loading')
    module.load?.().then(
      () => setState('ready'),
      () => setState('failed'),
    )
  }, [module])
  useEffect(fetchIt, [fetchIt])

  const { component: Component } = module
  if (Component)
    return (
      <CrashGuard>
        <Component />
      </CrashGuard>
    )
  if (state === 'failed') return <PageNotice cause="offline" title="网络异常" retry={fetchIt} />
  return <div className="ring" role="progressbar" aria-label="加载中" />
}
