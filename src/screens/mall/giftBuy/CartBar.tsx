/*
 * Draws the bar at the foot of the gift shop, with the number of pieces, the price and the button
 * to go on, plus a popup that lists the chosen gifts. Only the popup's open state lives here.
 * Goods, price and login come from the parent, and changes go back through the callbacks.
 */
import { IconChevronUp, IconGift, IconTrash } from '@tabler/icons-react'
import { type ReactNode, useState } from 'react'
import type { Id } from '@/api/records'
import { PopupContainer } from '@/components/controls/PopupContainer'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { Price } from '@/components/parts/Price'
import type { GiftGoods } from '@/models/giftGive'
import { GoodsCard } from './GoodsCard'
import styles from './giftBuy.module.css'

interface CartBarProps {
  goods: GiftGoods[]
  /** In yuan; undefined while the service calculates the price. */
  total: number | undefined
  /**
   * Undefined while it is unknown, which keeps the button busy. False turns the button into a
   * request to sign in and does not wait for a price; true waits until the total is there.
   */
  isSignedIn?: boolean
  /**
   * One step adds or removes a single piece of the good with this id.
   */
  onStep: (id: Id, pieces: 1 | -1) => void
  onClear: () => void
  onNext: () => void
}

export function CartBar({ goods, total, isSignedIn, onStep, onClear, onNext }: CartBarProps) {
  const [isOpen, open] = useState(false)
  // Counts pieces and not kinds: two goods with counts 2 and 3 give 5.
  const pieces = goods.reduce((sum, { count }) => sum + count, 0)
  const next = () => {
    // The same button also stands inside the popup, so the popup is closed before the parent goes
    // on.
    open(false)
    onNext()
  }
  // One element is used twice, on the page and as the foot of the popup, so both show the same
  // number, price and button and share one open state.
  const bar: ReactNode = (
    <FootBar>
      <button type="button" className={styles.cart} aria-expanded={isOpen} onClick={() => open(!isOpen)}>
        <span className={styles.gift}>
          <IconGift stroke={1.6} aria-hidden />
          <b>{pieces}</b>
        </span>
        <span>
          <small className={styles.details}>
            明细
            <IconChevronUp aria-hidden />
          </small>
          {total === undefined ? <span className="spinner" /> : <Price yuan={total} size="large" />}
        </span>
      </button>
      <Button busy={isSignedIn === undefined || (isSignedIn && total === undefined)} onClick={next}>
        {isSignedIn === false ? '请登录' : '下一步'}
      </Button>
    </FootBar>
  )
  return (
    <>
      {bar}
      <PopupContainer show={isOpen} title={`已选 ${pieces} 件礼物`} handleClose={open} foot={bar}>
        {pieces > 0 && (
          <button type="button" className={styles.clear} onClick={onClear}>
            <IconTrash stroke={1.6} aria-hidden />
            清空
          </button>
        )}
        <ul className={styles.chosen}>
          {goods.map(one => (
            <GoodsCard key={one.id} goods={one} onStep={step => onStep(one.id, step)} />
          ))}
          {!pieces && <li className={styles.none}>还没有选择礼物</li>}
        </ul>
      </PopupContainer>
    </>
  )
}
