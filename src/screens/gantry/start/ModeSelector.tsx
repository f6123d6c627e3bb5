/*
 * Offers the wash modes with their price and minutes and reports a tap through `onChoose`, while
 * the choice itself stays with the caller. No mode draws nothing, one mode becomes plain text, and
 * several become buttons with a marker, for which the count, price length and position go to the
 * styles as custom properties.
 */
import type { CSSProperties } from 'react'
import { sameId } from '@/api/records'
import type { WashMode } from '@/models/washMode'
import { priceText } from '@/utils/money'
import type { PartnerPriced } from '../shared/partnerPrices'
import styles from './modes.module.css'

interface ModeSelectorProps {
  modes: (WashMode & PartnerPriced)[]
  chosen?: WashMode
  onChoose: (mode: WashMode) => void
}

/**
 * A missing or zero time gives an empty text instead of "0分钟".
 */
const minutes = ({ carWashTime }: WashMode) => (carWashTime ? `${carWashTime}分钟` : '')
const yuan = (price: WashMode['factoryPrice']) => priceText(price)

export function ModeSelector({ modes, chosen, onChoose }: ModeSelectorProps) {
  const [only, ...others] = modes
  if (!only) return null
  if (others.length === 0)
    return (
      <div className={styles.only}>
        <b>{only.carWashMode}</b>
        <span>{minutes(only)}</span>
        <strong>¥{yuan(only.factoryPrice)}</strong>
      </div>
    )
  // Counts characters, the decimal point included: for the texts "9.9" and "19.9" it is 4.
  const digits = Math.max(...modes.map(({ factoryPrice }) => yuan(factoryPrice).length))
  // This is -1 when no mode has the chosen id. Then the marker is left out and no button counts as
  // pressed.
  const position = modes.findIndex(({ id }) => sameId(id, chosen?.id))
  return (
    <div
      className={styles.modes}
      style={{ '--count': modes.length, '--digits': digits, '--position': position } as CSSProperties}
    >
      {position >= 0 && <i aria-hidden />}
      {modes.map((mode, index) => (
        <button key={mode.id} type="button" aria-pressed={index === position} onClick={() => onChoose(mode)}>
          {mode.carWashMode}
          <strong>
            <small>¥</small>
            {yuan(mode.factoryPrice)}
          </strong>
          {mode.strikesPartnerPrice && <del>￥{yuan(mode.partnerPrice)}</del>}
          <span>{minutes(mode)}</span>
        </button>
      ))}
    </div>
  )
}
