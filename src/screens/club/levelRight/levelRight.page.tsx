/*
 * Shows the member rights as a swiper with the description and rules of the one in view. The page
 * loads all rights and opens at the one whose id it was given. Rights is mounted only once the
 * list is there, and then keeps track of the position itself.
 */
import { useState } from 'react'
import { listOf } from '@/api/answer'
import { getVipRightsApi, type ILevelRight } from '@/api/member'
import { sameId } from '@/api/records'
import { CustomSwiper } from '@/components/list/CustomSwiper'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { useLoad } from '@/loading/useLoad'
import { reaches } from '@/models/memberLevel'
import { getDispatch, getState } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { usePageParams } from '@/platform/page'
import styles from './levelRight.module.css'

export default function MemberDetailPage() {
  const { id } = usePageParams()
  // The id isn't part of the key, because the whole list is loaded and the id only picks where to
  // start.
  const load = useLoad('rights', async () => {
    // the member's level decides which of the rights are theirs
    if (!getState().vipModel.isMemberKnown) await getDispatch()({ type: 'vipModel/getUserVipInfo' })
    return listOf(getVipRightsApi())
  })
  const { data: rights } = load
  if (!rights)
    return load.failed ? (
      <StateView cause={load} title="权益加载失败" />
    ) : (
      <div className="ring" role="progressbar" aria-label="加载中" />
    )
  // Without this, an empty list would give a swiper without slides above two empty texts.
  if (!rights.length) return <StateView cause="empty" title="暂无会员权益" />
  return (
    <Rights
      rights={rights}
      first={Math.max(
        0,
        rights.findIndex(right => sameId(right.id, id)),
      )}
    />
  )
}

/**
 * An id that isn't in the list arrives here as index 0, so the first right opens.
 */
function Rights({ rights, first }: { rights: ILevelRight[]; first: number }) {
  // Compared with the level of each right to choose between its valid and its invalid icon.
  const level = useSelector(({ vipModel }) => vipModel.userVipInfo.currentLevel)
  // first counts only on mounting; after that the swiper reports each change through show.
  const [shown, show] = useState(first)
  // These are text fields of the record, not hooks, despite their names. The empty object covers
  // an index outside the list, and missing texts show as '-'.
  const { useDescription, useRule } = rights[shown] ?? {}
  return (
    <div className={styles.page}>
      <CustomSwiper
        dataSource={rights}
        defaultIndex={first}
        onChange={show}
        circular
        indicatorDots
        indicatorActiveColor="#FCE032"
        previousMargin={12}
        renderItem={({ id, name, validIcon, invalidIcon, level: from }) => (
          <figure key={id} className={styles.right}>
            <AppImage src={reaches(level, from) ? validIcon : invalidIcon} mode="aspectFit" />
            <figcaption>{name}</figcaption>
          </figure>
        )}
      />
      <section>
        <h2>使用说明</h2>
        <p>{useDescription || '-'}</p>
        <h2>使用规则</h2>
        <p>{useRule || '-'}</p>
      </section>
    </div>
  )
}
