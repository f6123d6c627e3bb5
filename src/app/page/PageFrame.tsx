import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { LazyPart } from '@/components/lazy/LazyPart'
import { PageNotice } from '@/components/lazy/PageNotice'
import { PageContext, usePageShown } from '@/platform/page'
import type { Page } from '@/platform/pageStack'
import { findPage } from '../pageRegistry'
import { DriverGuard } from './DriverGuard'
import { PageHeaderBar, titleOf } from './PageHeaderBar'
import styles from './page.module.css'

/** A main page below a linked page is only drawn when the driver gets there. */
export function PageFrame({ page }: { page: Page }) {
  const [layer, setLayer] = useState<HTMLElement | null>(null)
  const { key, params } = page
  const movesMachine = findPage(page.path)?.config.movesMachine
  const content = useMemo(() => ({ key, params, layer, movesMachine }), [key, params, layer, movesMachine])
  return (
    <PageContext value={content}>
      <Frame page={page} layer={<div ref={setLayer} className={styles.layer} />} />
    </PageContext>
  )
}

function Frame({ page, layer }: { page: Page; layer: ReactNode }) {
  const shown = usePageShown()
  const [wasSeen, see] = useState(shown)
  if (shown && !wasSeen) see(true)
  const config = findPage(page.path)?.config ?? {}
  const title = titleOf({ config, page })
  useEffect(() => {
    if (shown) document.title = title
  }, [shown, title])
  if (!wasSeen) return null
  return (
    <section className={`${styles.page} ${shown ? '' : styles.covered}`} inert={!shown} aria-label={title}>
      {!config.ownHeader && <PageHeaderBar config={config} page={page} />}
      <div className={config.noScroll ? styles.still : styles.scroll} style={{ background: config.background }}>
        <PageContent path={page.path} />
      </div>
      {layer}
    </section>
  )
}

function PageContent({ path }: { path: string }) {
  const entry = findPage(path)
  if (!entry) return <PageNotice cause="notFound" title="页面不存在" />
  const content = <LazyPart module={entry} />
  return entry.config.forDrivers ? (
    <DriverGuard holdsMachine={entry.config.movesMachine}>{content}</DriverGuard>
  ) : (
    content
  )
}
