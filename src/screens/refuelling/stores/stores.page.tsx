/*
 * Lists the refuelling stores under a short film, with a filter by oil grade. The sheet edits a
 * draft choice, and apply turns it into the filter. The filter is part of the load key, so
 * changing it fetches a new list. The same apply, with no grades, serves the button for all
 * stores.
 */
import { IconChevronDown, IconFilter, IconFilterFilled } from '@tabler/icons-react'
import { useRef, useState } from 'react'
import { dataOf, listOf } from '@/api/answer'
import { getSysDictItemListApi } from '@/api/operations'
import { getStoreInfoPageApi } from '@/api/refuelStores'
import { StateView } from '@/components/parts/StateView'
import { asset } from '@/constants/files'
import { useLoad } from '@/loading/useLoad'
import { useLocation } from '@/platform/useLocation'
import { OilFilterSheet } from './OilFilterSheet'
import { StoreCell } from './StoreCell'
import styles from './stores.module.css'

/**
 * The file name is Chinese, so it is encoded for use in an address.
 */
const FILM = asset(`/carwash/halvo/common/${encodeURIComponent('加油机器人交互')}.mp4`)

const loadGrades = async () =>
  (await listOf(getSysDictItemListApi({ subSystemCode: 'hv', entryCode: 'oil_product_type' }))).map(
    ({ promptName }) => promptName,
  )

export default function HvListPage() {
  const [{ lat, lng }, , isLocated] = useLocation()
  // The draft in the sheet. Closing the sheet without confirming leaves the filter and the list as
  // they were.
  const [chosen, choose] = useState<string[]>([])
  const [isOpen, setOpen] = useState(false)
  // The applied grades joined with commas, such as "92,95", which the button shows as 筛选 92#、95#.
  // Empty means all stores.
  const [filter, setFilter] = useState('')
  const top = useRef<HTMLDivElement>(null)
  const grades = useLoad('grades', loadGrades)
  // until the driver's position is known, distances count from the middle of the town
  const stores = useLoad(`${isLocated} ${filter}`, async () => {
    // The load key holds isLocated and not the coordinates, so the list loads again once the
    // position becomes known, but not with each move of the driver.
    const page = await dataOf(getStoreInfoPageApi({ longitude: lng, latitude: lat, oilProductNum: filter }))
    return page?.list ?? []
  })

  // Takes the grades as an argument because the state set by choose can't be read until the next
  // render.
  function apply(next: string[]) {
    choose(next)
    setOpen(false)
    top.current?.scrollTo({ top: 0, behavior: 'smooth' })
    // An unchanged filter leaves the load key the same and would fetch nothing, so the list is
    // reloaded by hand. The order counts: "92,95" and "95,92" are different keys.
    if (next.join() === filter) stores.reload()
    else setFilter(next.join())
  }

  const FilterIcon = filter ? IconFilterFilled : IconFilter
  const all = { text: '查看全部站点', run: () => apply([]) }
  return (
    <div ref={top} className={styles.page}>
      {/* biome-ignore lint/a11y/useMediaCaption: nobody speaks in this film */}
      <video className={styles.film} src={FILM} autoPlay controls playsInline />
      <button
        type="button"
        className={`${styles.filter} ${filter ? styles.filtered : ''}`}
        onClick={() => setOpen(true)}
      >
        <FilterIcon stroke={1.6} aria-hidden />
        {filter ? `筛选 ${filter.replaceAll(',', '#、')}#` : '筛选'}
        <IconChevronDown stroke={1.6} aria-hidden />
      </button>
      {stores.data?.map(store => (
        <StoreCell key={store.id} store={store} isLocated={isLocated} />
      ))}
      {stores.data?.length === 0 && (
        <StateView cause="empty" title="暂未找到符合的站点" detail="请重置筛选条件或查看全部站点" action={all} isPart />
      )}
      {!stores.data && stores.failed && (
        <StateView cause={stores} title="站点加载失败" detail="网络异常，请重试" isPart />
      )}
      {!stores.data && !stores.failed && <div className="ring" role="progressbar" aria-label="正在读取站点" />}
      <OilFilterSheet
        show={isOpen}
        grades={grades}
        chosen={chosen}
        choose={choose}
        onClose={() => setOpen(false)}
        onSubmit={() => apply(chosen)}
      />
    </div>
  )
}
