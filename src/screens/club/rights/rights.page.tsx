/*
 * Lists the driver's rights of one type, with a button on each that leads on to its plates. The
 * load turns the answer into rows at once, so the page works with finished rows and decides
 * between ring, failure, empty notice and list. A shared right opens its own page, where each
 * place is handled separately; any other goes straight to the web page that binds a plate.
 */
import { listOf } from '@/api/answer'
import { fetchRightListApi } from '@/api/rights'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { StateView } from '@/components/parts/StateView'
import type { enum_right_list } from '@/constants/mall'
import { pages } from '@/constants/pages'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { useSelector } from '@/models/useSelector'
import { navigateTo, navigateToWeb } from '@/platform/navigation'
import { usePageInFront, usePageParams } from '@/platform/page'
import { useReturn } from '@/platform/useReturn'
import { getDateFormat } from '@/utils/dates'
import { pageAddress } from '@/utils/query'
import { type RightRow, rowsOf } from './rightRows'
import styles from './rights.module.css'

const cars = `${settings.webOrigin}/mycenter/autoNo/cars.html`

/**
 * All ids travel in one parameter: the row with ids 1, 2 and 3 opens with "1,2,3".
 */
const openRight = ({ ids }: RightRow) => navigateTo(pages.club.right({ rightId: ids.join() }))

/**
 * The first id and holder are enough, because this is called only for rows that are not shared,
 * and those have exactly one place. Without a holder the plate is sent as an empty string.
 */
const openBinding = ({ ids: [userEquitiesId], holders: [autoNo = ''] }: RightRow) =>
  navigateToWeb(pageAddress(cars, { autoNo, userEquitiesId }))

export default function RightListPage() {
  const { type = '' } = usePageParams()
  const userId = useSelector(({ userModel }) => userModel.userInfo.userId)
  // The type comes from the page's address as plain text; the cast tells the compiler what it is
  // but checks nothing.
  const rights = useLoad(type, async () =>
    rowsOf(await listOf(fetchRightListApi({ type: type as enum_right_list })), userId),
  )
  const { data } = rights
  // the driver may have changed the plate on another page
  useReturn(usePageInFront(), rights.reload)
  // This has to come before the check for an empty list: no data means the load has not delivered,
  // while an empty array is a real answer.
  if (!data)
    return rights.failed ? (
      <StateView cause={rights} title="权益加载失败" />
    ) : (
      <div className="ring" role="progressbar" aria-label="加载中" />
    )
  if (!data.length)
    return (
      <StateView
        cause="empty"
        title="暂无权益"
        detail="购买权益后，可以在这里绑定车牌"
        action={{ text: '去看看', run: () => navigateTo(pages.mall.shelf()) }}
      />
    )
  return data.map(row => <Right key={row.ids.join()} row={row} />)
}

/**
 * A row that is not shared says 换绑 if it has a plate and 绑定 if it has none.
 */
const Right = ({ row }: { row: RightRow }) => (
  <Card className={styles.right}>
    <div>
      <h2>{row.name}</h2>
      {row.holders.length > 0 && <p>车牌号：{row.holders.join('、')}</p>}
      {row.endTime && (
        <p>
          到期时间：<em>{getDateFormat(row.endTime, 'Y-M-D')}</em>
        </p>
      )}
    </div>
    <Button look="quiet" onClick={() => (row.isShared ? openRight(row) : openBinding(row))}>
      {row.isShared ? '查看' : row.holders.length ? '换绑' : '绑定'}
    </Button>
  </Card>
)
