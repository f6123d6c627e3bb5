/*
 * Shows a paged list that loads its records from the gallery's own address. usePagedList calls the
 * function with a query and collects the items, PagedScrollView gets the whole list object, and
 * LongList draws the names.
 */
import { LongList } from '@/components/list/LongList'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { usePagedList } from '@/loading/usePagedList'
import { usePageParams } from '@/platform/page'
import styles from './gallery.module.css'

export const config = { title: '订单', noScroll: true }

export default function List() {
  // Any text that is not empty turns the refresher on, even '0'.
  const { refresh } = usePageParams()
  const list = usePagedList(async query => {
    const answer = await fetch(
      `/gallery/records?${new URLSearchParams(Object.entries(query).map(([k, v]) => [k, `${v}`]))}`,
    )
    // `fetch` does not reject on an error status, so the body is thrown here to make the load
    // fail.
    if (!answer.ok) throw await answer.json()
    return (await answer.json()) as string[]
  })
  return (
    <PagedScrollView list={list} refresherEnabled={!!refresh} empty="还没有订单">
      <LongList>
        {list.items.map(name => (
          <div key={name} className={styles.item}>
            {name}
          </div>
        ))}
      </LongList>
    </PagedScrollView>
  )
}
