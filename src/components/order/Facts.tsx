/*
 * Shows an order's details as a list of names and values, and its number with a button to copy it.
 */
import type { ReactNode } from 'react'
import type { Id } from '@/api/records'
import { copyText } from '@/platform/clipboard'
import styles from './facts.module.css'

/**
 * Only `undefined` removes a row; `null` leaves the name with an empty value.
 */
export const Facts = ({ facts }: { facts: Record<string, ReactNode> }) => (
  <dl className={styles.facts}>
    {Object.entries(facts).map(
      ([name, value]) =>
        value !== undefined && (
          <div key={name}>
            <dt>{name}</dt>
            <dd>{value}</dd>
          </div>
        ),
    )}
  </dl>
)

/**
 * Without a number it shows "--" and no button.
 */
export const OrderNumber = ({ number = '' }: { number?: Id }) => (
  <>
    {number || '--'}
    {number && (
      <button type="button" className={styles.copy} onClick={() => copyText(`${number}`)}>
        复制
      </button>
    )}
  </>
)
