import styles from './footer.module.css'

interface ServiceFooterProps {
  /** The machine sells more time; until that is known the button's place stays free. */
  isExtend?: boolean
  onClose: () => void
  onExtend: () => void
}

export const ServiceFooter = ({ isExtend, onClose, onExtend }: ServiceFooterProps) => (
  <footer className={styles.footer}>
    <button type="button" className={styles.end} onClick={onClose}>
      结束订单
    </button>
    {isExtend !== false && (
      <button type="button" className={styles.extend} disabled={!isExtend} onClick={onExtend}>
        延长时间
      </button>
    )}
  </footer>
)
