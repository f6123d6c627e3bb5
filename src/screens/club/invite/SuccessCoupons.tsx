/*
 * Lists the prizes with the next step below them. In the two friend views the main button starts
 * an invitation of one's own; in the others it goes to the home page to wash.
 */
import { IconChevronRight } from '@tabler/icons-react'
import { Button } from '@/components/parts/Button'
import { enum_tab_type } from '@/constants/tabs'
import { gotoHomePage } from '@/models/homePage'
import styles from './invite.module.css'
import type { InviteView } from './inviteView'
import { PrizeRows } from './PrizeRows'
import type { Prize } from './prizes'

export const goWashing = () => gotoHomePage(enum_tab_type.main)

/**
 * The view picks the wording of the extra link, and a view without an entry here gets no link.
 */
const again: Partial<Record<InviteView, string>> = { complete: '再次发起助力', helped: '发起助力领神券' }

interface SuccessCouponsProps {
  prizes: Prize[]
  view: InviteView
  onCreate: () => void
}

export const SuccessCoupons = ({ prizes, view, onCreate }: SuccessCouponsProps) => (
  <section className={styles.block}>
    <PrizeRows prizes={prizes} />
    {view === 'friendComplete' || view === 'friendExpired' ? (
      <Button onClick={onCreate}>我也要</Button>
    ) : (
      <Button onClick={goWashing}>去优惠洗车</Button>
    )}
    {again[view] && (
      <button type="button" className={styles.link} onClick={onCreate}>
        {again[view]}
        <IconChevronRight aria-hidden />
      </button>
    )}
  </section>
)
