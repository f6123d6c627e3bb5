/*
 * Lists the goods that members can get for bubbles, from a load owned by the parent. Loading,
 * failure, an empty list and a filled one each have their own view. A long list starts shortened
 * and can be opened in full, and a tap on a good leads to its product page.
 */
import { IconChevronDown } from '@tabler/icons-react'
import { useState } from 'react'
import type { IPointProduct } from '@/api/mall'
import { Bubbles } from '@/components/parts/Bubbles'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { pages } from '@/constants/pages'
import type { Load } from '@/loading/useLoad'
import { navigateTo } from '@/platform/navigation'
import styles from './goods.module.css'

/**
 * With 6 goods, 4 are shown along with the button for more; with 4 or fewer there is no button.
 * The placeholder draws the same number of boxes.
 */
const FIRST = 4

interface ClubGoodsProps {
  load: Load<IPointProduct[]>
}

export function ClubGoods({ load }: ClubGoodsProps) {
  // Goes only from false to true, so an opened list stays open until the component is mounted
  // anew.
  const [showsAll, showAll] = useState(false)
  const { data: goods } = load
  // Data is tested before failure, so goods that are present stay visible even if the load also
  // reports a failure.
  if (!goods) return load.failed ? <StateView cause={load} title="好礼加载失败" isPart /> : <Placeholder />
  if (!goods.length) return <StateView cause="empty" title="暂无可兑换的好礼" isPart />
  return (
    <>
      <ul className={styles.goods}>
        {goods.slice(0, showsAll ? undefined : FIRST).map(good => (
          <li key={good.productCode}>
            <Good good={good} />
          </li>
        ))}
      </ul>
      {goods.length > FIRST && !showsAll && (
        <button type="button" className={styles.more} onClick={() => showAll(true)}>
          查看更多
          <IconChevronDown aria-hidden />
        </button>
      )}
    </>
  )
}

const Good = ({ good: { productCode, productName, pictureUrl, point } }: { good: IPointProduct }) => (
  <button type="button" className={styles.good} onClick={() => navigateTo(pages.mall.product({ productCode }))}>
    <AppImage src={pictureUrl} />
    <span className={styles.name}>{productName}</span>
    <b>
      <Bubbles amount={point} />
    </b>
  </button>
)

/**
 * Uses the grid class of the real list, so the boxes take the places where the first goods will
 * appear.
 */
const Placeholder = () => (
  <div className={styles.goods} role="progressbar" aria-label="加载中">
    {Array.from({ length: FIRST }, (_, place) => place).map(place => (
      <div key={place} className={styles.place} />
    ))}
  </div>
)
