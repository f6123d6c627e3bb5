import type { ComponentProps } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { OfflineA0View } from '@/machine/arrival/OfflineA0View'

/** For screens that draw their own title bar. */
export const UnavailablePage = (notice: ComponentProps<typeof OfflineA0View>) => (
  <div className="column">
    <PageHeader title="自助洗车" />
    <OfflineA0View {...notice} />
  </div>
)
