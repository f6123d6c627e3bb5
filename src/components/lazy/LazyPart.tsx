/*
 * Shows a lazily loaded screen, or a notice or a progress ring until it is there.
 */
import { useModule } from '@/loading/useModule'
import { CrashGuard } from './CrashGuard'
import type { LazyModule } from './lazyModule'
import { PageNotice } from './PageNotice'

export function LazyPart({ module }: { module: LazyModule }) {
  // Once `load` has filled in `module.component`, the second argument is false, and the screen is
  // drawn straight from `module`.
  const { loss } = useModule(async () => module.load?.(), !module.component)
  const { component: Component } = module
  if (Component)
    return (
      <CrashGuard>
        <Component />
      </CrashGuard>
    )
  if (loss) return <PageNotice {...loss} />
  return <div className="ring" role="progressbar" aria-label="加载中" />
}
