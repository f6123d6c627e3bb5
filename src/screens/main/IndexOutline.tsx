import { enum_tab_type, TAB_LIST_3 } from '@/constants/tabs'
import { HomeOutline } from './home/HomeOutline'
import { IndexTabs } from './IndexTabs'
import styles from './main.module.css'

/** The main page as its own HTML shows it, before any script has run; the app then takes its place. */
export const IndexOutline = () => (
  <div id="outline" className={styles.outline}>
    <HomeOutline />
    <IndexTabs tabActive={enum_tab_type.main} tabList={TAB_LIST_3} onChange={() => {}} />
  </div>
)
