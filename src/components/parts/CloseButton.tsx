/*
 * A round-trip-free icon button for closing things: the caller's `onClick` does the work.
 */
import { IconX } from '@tabler/icons-react'
import styles from './closeButton.module.css'

interface CloseButtonProps {
  onClick: () => void
  label?: string
  className?: string
  isBelow?: boolean
}

/**
 * The icon is hidden from screen readers, so `label` is the button's only name.
 */
export const CloseButton = ({ onClick, label = '关闭', className = '', isBelow }: CloseButtonProps) => (
  <button
    type="button"
    className={`${styles.close} ${isBelow ? styles.below : ''} ${className}`}
    aria-label={label}
    onClick={onClick}
  >
    <IconX stroke={1.8} aria-hidden />
  </button>
)
