import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { PageContext, usePageShown } from '@/platform/page'
import type { Page } from '@/platform/pageStack'
import { findPage } from '../pageRegistry'
import { CrashGuard } from './CrashGuard'
import { PageHeaderBar } from './PageHeaderBar'
import { PageNotice } from './PageNotice'
import styles from './page.module.css'
import { usePageComponent } from './usePageComponent'

/** One page of the stack: its header, its scrolling content and the layer for its dialogs. */
export function PageFrame({ page }: { page: Page }) {
  const [layer, setLayer] = useState<HTMLElement | null>(null)
  const { key, params } = page
  const content = useMemo(() => ({ key, params, layer }), [key, params, layer])
  return (
    <PageContext value={content}>
      <Frame page={page} layer={<div ref={setLayer} className={styles.layer} />} />
    </PageContext>
  )
}

function Frame({ page, layer }: { page: Page; layer: ReactNode }) {
  const shown = usePageShown()
  const config = findPage(page.path)?.config ?? {}
  const title = page.title ?? (config.title || 'Vandrel智能')
  useEffect(() => {
    if (shown) document.title = title
  }, [shown, title])
  return (
    <section className={`${styles.page} ${shown ? '' : styles.covered}`} inert={!shown} aria-label={title}>
      {!config.ownHeader && (
        <PageHeaderBar
          title={title}
          titleWeight={config.titleWeight}
          color={page.textColor ?? config.textColor ?? '#000000'}
          background={page.headerColor ?? config.headerColor ?? '#f5f5f5'}
        />
      )}
      <div className={config.noScroll ? styles.still : styles.scroll} style={{ background: config.background }}>
        <CrashGuard>
          <PageContent path={page.path} />
        </CrashGuard>
      </div>
      {layer}
    </section>
  )
}

function PageContent({ path }: { path: string }) {
  const entry = findPage(path)
  const { Component, failed, retry } = usePageComponent(entry)
  if (Component) return <Component />
  if (!entry) return <PageNotice text="页面不存在" />
  if (!entry.load) return <PageNotice text="页面建设中" />
  if (failed) return <PageNotice text="网络异常" action={{ text: '重试', run: retry }} />
  return <div className={styles.loading} role="progressbar" aria-label="加载中" />
}
