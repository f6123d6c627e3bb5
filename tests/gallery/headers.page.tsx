/*
 * Draws PageHeader with a title too long for its space and a button on the right, then CompHeader
 * in three variants, the transparent one on a dark background. The empty block of 1200 pixels
 * makes the page long enough to scroll under the headers.
 */
import { CompHeader } from '@/components/header/CompHeader'
import { PageHeader } from '@/components/header/PageHeader'
import styles from './gallery.module.css'

export const config = { title: '标题栏', ownHeader: true }

export default function Headers() {
  return (
    <>
      <PageHeader title="一个长得放不下的标题在这里被截断了" rightContent={<button type="button">筛选</button>} />
      <div className={styles.stack}>
        <CompHeader />
        <CompHeader middle="会员中心" ifBlack />
        <div style={{ background: '#2d4f7c' }}>
          <CompHeader middle="会员中心" ifBlack ifTransparent />
        </div>
      </div>
      <div style={{ height: 1200 }} />
    </>
  )
}
