/*
 * Lays out the screens of a bay, with a picture, a header, a notice about stale data and a
 * scrolling body, and offers a labelled clock for them. Neither part keeps state.
 */
import type { ReactNode } from 'react'
import { PageHeader } from '@/components/header/PageHeader'
import { LiveNotice } from '@/machine/state/LiveNotice'
import styles from './bayScreen.module.css'

interface BayScreenProps {
  title?: string
  picture: string
  isStale?: boolean
  /**
   * Drawn after the scrolling body, so it stays in place while the children scroll.
   */
  foot?: ReactNode
  children: ReactNode
}

export const BayScreen = ({ title, picture, isStale, foot, children }: BayScreenProps) => (
  <div className={`column ${styles.screen}`}>
    <img className={styles.scene} src={picture} alt="" />
    <PageHeader className={styles.header} title={title} />
    <LiveNotice isStale={!!isStale} belowHeader />
    <div className={`scrolls ${styles.body}`}>{children}</div>
    {foot}
  </div>
)

interface TimeLeftProps {
  label: string
  /**
   * Already formatted by the caller; nothing here counts down.
   */
  text: string
}

export const TimeLeft = ({ label, text }: TimeLeftProps) => (
  <p className={styles.time}>
    {label}
    <b role="timer">{text}</b>
  </p>
)
