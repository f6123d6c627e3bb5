/*
 * Draws two fixed entries to the station pages and, below them, the offers set by the operator.
 * The fixed entries don't depend on any answer, so they work while the offers are missing. All
 * taps go through `onJump`, which receives either a page from `pages` or the offer's own address.
 */
import type { ReactNode } from 'react'
import type { ActivityResource } from '@/api/system'
import { AppImage } from '@/components/pictures/AppImage'
import { pages } from '@/constants/pages'
import type { Jump } from './jump'
import styles from './tiles.module.css'

interface HomeNavTilesProps {
  /**
   * Undefined keeps an empty row as a placeholder, an empty list removes the row.
   */
  dataSource?: ActivityResource[]
  onJump: Jump
}

export const HomeNavTiles = ({ dataSource, onJump }: HomeNavTilesProps) => (
  <>
    <div className={styles.ways}>
      <Way title="排队实况" subtitle="闲忙早知道" picture={<Queue />} onClick={() => onJump(pages.stations.queues())} />
      <Way title="目的地洗车" subtitle="在哪都能洗" picture={<WayMap />} onClick={() => onJump(pages.stations.map())} />
    </div>
    {(!dataSource || dataSource.length > 0) && (
      <div className={styles.offers}>
        {dataSource?.map(offer => (
          <button
            key={offer.resourceId}
            type="button"
            disabled={!offer.isJump}
            onClick={() => onJump(offer.jumpKeyWord)}
          >
            <AppImage src={offer.pictureUrl} />
            {offer.name}
          </button>
        ))}
      </div>
    )}
  </>
)

interface WayProps {
  title: string
  subtitle: string
  picture: ReactNode
  onClick: () => void
}

/**
 * `picture` comes after the text and is passed as a ready element, so each entry can bring its own
 * drawing.
 */
const Way = ({ title, subtitle, picture, onClick }: WayProps) => (
  <button type="button" className={styles.way} onClick={onClick}>
    <span>
      <b>{title}</b>
      <small>{subtitle}</small>
    </span>
    {picture}
  </button>
)

/**
 * Each wheel is a single arc that ends 0.1 below its start, because SVG leaves out an arc whose
 * two ends are the same point.
 */
const Queue = () => (
  <svg viewBox="0 0 56 48" aria-hidden>
    <path d="M4 32v-6q1-4 6-5l6-1 6-7q2-2 5-2h10q4 0 6 2l6 7 3 1q3 1 3 5v6Z" fill="#ffcb05" />
    <path d="m20 20 4-5q1-1 3-1h5v6Zm15-6h4q2 0 3 1l3 5H35Z" fill="#f4fbff" />
    <path d="M16 32a6 6 0 1 0 0 .1ZM48 32a6 6 0 1 0 0 .1Z" transform="translate(4)" fill="#2f333a" />
    <circle cx="44" cy="12" r="10" fill="#3f92dd" stroke="#fff" strokeWidth="2" />
    <path d="M44 7v5l4 2" fill="none" stroke="#fff" strokeWidth="2.4" strokeLinecap="round" strokeLinejoin="round" />
  </svg>
)

/**
 * The pin's top is at y 3 and its radius is 11, so the white dot sits at y 14, the middle of its
 * round part. Move both together.
 */
const WayMap = () => (
  <svg viewBox="0 0 56 48" aria-hidden>
    <path d="m4 16 15-5 18 5 15-5v29l-15 5-18-5-15 5Z" fill="#cfeadb" />
    <path d="M19 11v29M37 16v29" stroke="#fff" strokeWidth="2.5" />
    <path d="M8 35q12-9 20-6t20-9" fill="none" stroke="#3f92dd" strokeWidth="3" strokeDasharray="5 4" />
    <path d="M32 3a11 11 0 0 1 11 11c0 8-11 17-11 17S21 22 21 14A11 11 0 0 1 32 3Z" fill="#ff7a45" />
    <circle cx="32" cy="14" r="4.500" fill="#fff" />
  </svg>
)
