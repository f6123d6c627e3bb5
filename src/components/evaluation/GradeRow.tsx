import { IconStarFilled } from '@tabler/icons-react'
import { faces } from './faces'
import styles from './feedback.module.css'

const ranks = ['非常差', '差', '较差', '一般', '非常好'].map((text, index) => ({ text, Face: faces[index] }))

interface GradeRowProps {
  name: string
  /** From 1 to 5; 0 while there is no grade yet. */
  value: number
  onGrade?: (value: number) => void
}

export function GradeRow({ name, value, onGrade }: GradeRowProps) {
  const { text, Face } = ranks[value - 1] ?? {}
  return (
    <div className={styles.grade}>
      <h3>{name}</h3>
      <div className={styles.stars} role="radiogroup" aria-label={name}>
        {ranks.map((rank, index) => (
          // biome-ignore lint/a11y/useSemanticElements: a radio input can't be drawn as a star that lights all stars before it
          <button
            key={rank.text}
            type="button"
            role="radio"
            aria-checked={value === index + 1}
            aria-label={rank.text}
            disabled={!onGrade}
            className={index < value ? styles.lit : ''}
            onClick={() => onGrade?.(index + 1)}
          >
            <IconStarFilled aria-hidden />
          </button>
        ))}
      </div>
      {Face && (
        <span key={text} className={styles.rank}>
          <Face aria-hidden />
          {text}
        </span>
      )}
    </div>
  )
}
