/*
 * Heads the map of stations where a right is valid, tells whether the driver has that right, and
 * links to its rules.
 */
import { settings } from '@/constants/settings'
import { navigateBack, navigateToWeb } from '@/platform/navigation'
import styles from './rightsBanner.module.css'

interface RightsBannerProps {
  smoothId?: string
  /**
   * While this is undefined, neither message appears, so nobody is told too early that the right
   * is missing.
   */
  hasRight?: boolean
}

const SELF_SERVICE = '3'
const MERCHANTS = 4

/**
 * '3' gives ruleA0, '2' gives rule and '4' gives ruleMerchant. A missing id counts as 0 and gives
 * rule.
 */
const rulesOf = (smoothId = '') => {
  if (smoothId === SELF_SERVICE) return 'ruleA0'
  return Number(smoothId) >= MERCHANTS ? 'ruleMerchant' : 'rule'
}

export function RightsBanner({ smoothId, hasRight }: RightsBannerProps) {
  // An id that isn't a number becomes NaN, fails the comparison and gets the plain banner.
  const isOwn = smoothId !== undefined && Number(smoothId) < MERCHANTS
  return (
    <div className={`${styles.banner} ${isOwn ? styles.own : ''}`}>
      {isOwn && (
        <div>
          <h2>{smoothId === SELF_SERVICE ? '自助畅洗权益站点地图' : '畅洗权益站点地图'}</h2>
          {hasRight === true && <p>您已开通畅洗权益</p>}
          {hasRight === false && (
            <p>
              您还没有畅洗权益，
              <button type="button" onClick={() => navigateBack()}>
                立即开通
              </button>
              畅享免费洗车！
            </p>
          )}
        </div>
      )}
      <button
        type="button"
        className={styles.rules}
        onClick={() => navigateToWeb(`${settings.webOrigin}/active/smooth/${rulesOf(smoothId)}.html`)}
      >
        活动规则
      </button>
    </div>
  )
}
