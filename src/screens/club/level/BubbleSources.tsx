/*
 * Explains how bubbles are earned, as a fixed text with a button that opens the full rules on the
 * web. It takes no props and loads nothing, so it can be shown whatever the state of the member's
 * data.
 */
import { IconChevronRight } from '@tabler/icons-react'
import { Bubbles } from '@/components/parts/Bubbles'
import { settings } from '@/constants/settings'
import { navigateToWeb } from '@/platform/navigation'
import styles from './level.module.css'
import station from './station.svg'

/**
 * The address is put together on each press, from the web origin in the settings.
 */
const openRules = () => navigateToWeb(`${settings.webOrigin}/mycenter/help/autowashStrategy.html#175`)

export const BubbleSources = () => (
  <>
    <h2>
      如何获得泡泡
      <button type="button" className={styles.rules} onClick={openRules}>
        规则详情
        <IconChevronRight aria-hidden />
      </button>
    </h2>
    <div className={styles.source}>
      <img src={station} alt="" />
      <div>
        <b>基础累积泡泡</b>
        <p className={styles.rate}>
          每消费<b>¥1</b>得
          <b>
            <Bubbles amount={1} />
          </b>
        </p>
        <p className={styles.note}>VandrelAPP和小程序上以会员身份消费</p>
      </div>
    </div>
  </>
)
