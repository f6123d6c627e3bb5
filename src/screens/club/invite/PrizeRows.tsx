/*
 * Lists prizes as rows in the order given. Titles serve as React keys, so two prizes in a list
 * must not share one.
 */
import type { Prize } from './prizes'
import styles from './prizes.module.css'

export const PrizeRows = ({ prizes }: { prizes: Prize[] }) => (
  <ul className={styles.prizes}>
    {prizes.map(({ figure, unit, title, scope, until }) => (
      <li key={title}>
        <span className={styles.figure}>
          <b>{figure}</b>
          {unit}
        </span>
        <span>
          <b>{title}</b>
          <small>{scope}</small>
          <small>有效期至{until}</small>
        </span>
      </li>
    ))}
  </ul>
)
