/*
 * Tells the driver that location is off and leaves turning it on to the caller.
 */
import styles from './locateBanner.module.css'

export const LocateBanner = ({ onGetLocation }: { onGetLocation: () => void }) => (
  <div className={styles.banner}>
    <span>定位未开启，无法推荐附近站点</span>
    <button type="button" onClick={onGetLocation}>
      开启
    </button>
  </div>
)
