import { enum_tab_type, TAB_LIST_3 } from '@/constants/tabs'
import { HomeOutline } from './home/HomeOutline'
import { IndexTabs } from './IndexTabs'
import styles from './main.module.css'

/** Drawn into the page's own HTML at build time, so that it shows before any script has run. */
export const IndexOutline = () => (
  <div id="outline" className={styles.outline}>
    <HomeOutline />
    <IndexTabs tabActive={enum_tab_type.main} tabList={TAB_LIST_3} onChange={() => {}} />
  </div>
)
