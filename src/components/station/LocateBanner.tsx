import styles from './locateBanner.module.css'

/** Says that nobody knows where the driver is, and offers to find out. */
export const LocateBanner = ({ onGetLocation }: { onGetLocation: () => void }) => (
  <div className={styles.banner}>
    <span>定位未开启，无法推荐附近站点</span>
    <button type="button" onClick={onGetLocation}>
      开启
    </button>
  </div>
)
