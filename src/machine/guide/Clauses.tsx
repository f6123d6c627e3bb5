import styles from './clauses.module.css'

/** Breaks long lines after a comma first, because the driver reads them at the wheel. */
export const Clauses = ({ text }: { text: string }) =>
  text.split(/(?<=，)/).map(clause => (
    <span key={clause} className={styles.clause}>
      {clause}
    </span>
  ))
