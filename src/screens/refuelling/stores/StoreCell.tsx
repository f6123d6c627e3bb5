/*
 * Shows one store in the list as a single large button that opens its page. Name, hours and state
 * come from the shared store helpers, so the same rules on hours apply here as on the store's own
 * page.
 */
import { IconClock, IconMapPin, IconNavigationFilled } from '@tabler/icons-react'
import type { IRefuelStore } from '@/api/refuelStores'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { StoreTags } from '../shared/StoreTags'
import { businessOf, hoursOf } from '../shared/storeHours'
import { addressOf, distanceOf } from '../shared/storeText'
import styles from './stores.module.css'

interface StoreCellProps {
  store: IRefuelStore
  isLocated: boolean
}

export function StoreCell({ store, isLocated }: StoreCellProps) {
  // Worked out from the time of this render, so it changes when the cell renders again and not by
  // itself. It is undefined exactly when hours is, so the hours line below has a state to show.
  const business = businessOf(store)
  const hours = hoursOf(store)
  // A store without known hours doesn't count as closed and keeps the normal look of its name. One
  // that closes soon is still styled as open.
  const isClosed = business === '不在营业时间'
  return (
    <button
      type="button"
      className={styles.store}
      onClick={() => navigateTo(pages.refuelling.store({ storeId: store.id }))}
    >
      <span className={styles.facts}>
        <b className={isClosed ? styles.closed : undefined}>{store.storeName}</b>
        {hours && (
          <span>
            <IconClock stroke={1.6} aria-hidden />
            {hours.startTime} - {hours.endTime}
            <i>|</i>
            <span className={isClosed ? undefined : styles.open}>{business}</span>
          </span>
        )}
        <span>
          <IconMapPin stroke={1.6} aria-hidden />
          <span className={styles.address}>{addressOf(store)}</span>
        </span>
        <StoreTags tags={store.tagList} />
      </span>
      <span className={styles.way}>
        <IconNavigationFilled aria-hidden />
        {distanceOf(store, isLocated)}
      </span>
    </button>
  )
}
