/*
 * Tells the driver that a machine can't serve, with a picture and the hotline. Without `load` the
 * cause is `broken` and only `action` leads home. With `load` the cause is that load, and `back`
 * is given as a second way home.
 */
import { type FailedLoad, StateView } from '@/components/parts/StateView'
import { callHotLine, hotLineNumber } from '@/models/contact'
import { gotoHomePage } from '@/models/homePage'
import type { GateText } from './gates'
import styles from './offline.module.css'
import picture from './unavailable.svg'

interface OfflineA0ViewProps extends GateText {
  /** For problems that can pass by themselves. */
  load?: FailedLoad
}

const goHome = () => gotoHomePage()

export const OfflineA0View = ({ title, subTitle, load }: OfflineA0ViewProps) => (
  <StateView
    cause={load ?? 'broken'}
    picture={picture}
    title={title}
    detail={subTitle}
    action={{ text: '知道了', run: goHome }}
    back={load && { text: '返回首页', run: goHome }}
  >
    <button type="button" className={styles.hotline} onClick={() => callHotLine()}>
      客服热线：<span>{hotLineNumber()}</span>
    </button>
  </StateView>
)
