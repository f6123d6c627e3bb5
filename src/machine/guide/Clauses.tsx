import styles from './clauses.module.css'

/** Words for somebody at the wheel: a line that is too long breaks after a comma first. */
export const Clauses = ({ text }: { text: string }) =>
  text.split(/(?<=，)/).map(clause => (
    <span key={clause} className={styles.clause}>
      {clause}
    </span>
  ))
