/*
 * Greets the receiver of a gift order and shows what the gift holds. The order is loaded by the id
 * in the page's parameters, and a placeholder that is handed the whole load stands in until there
 * is data. The order then feeds the giver's block and a list with a row per product, while its
 * design supplies the backdrop and the picture on wash card rows. The button at the foot
 * relaunches the app at the station queues.
 */
import { dataOf } from '@/api/answer'
import { fetchGiftOrderDetailApi, type GiftContent, type IGiftInfo } from '@/api/gifts'
import { piecesOf } from '@/components/gift/giftState'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { AppImage } from '@/components/pictures/AppImage'
import { enum_product_type } from '@/constants/mall'
import { pages } from '@/constants/pages'
import { useLoad } from '@/loading/useLoad'
import { reLaunch } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import { getDateFormat } from '@/utils/dates'
import { GiftPage } from '../shared/GiftPage'
import { GiftPlaceholder } from '../shared/GiftPlaceholder'
import { Giver, giverName } from '../shared/Giver'
import styles from './giftSuccess.module.css'

export default function GiftSuccessPage() {
  const { orderId = '' } = usePageParams()
  // The id is both the key of the load and the argument of the request, so the two must stay the
  // same value.
  const gift = useLoad(orderId, () => dataOf(fetchGiftOrderDetailApi({ orderId })))
  if (!gift.data) return <GiftPlaceholder gift={gift} />
  const { giftStyleConfigSimpleInfoVO: design, greetings, pointProductGiftInfoVOS } = gift.data
  return (
    <GiftPage
      backdrop={design?.picture2}
      foot={
        <FootBar>
          <Button onClick={() => reLaunch(pages.stations.queues())}>去洗车</Button>
        </FootBar>
      }
    >
      <h2 className={styles.title}>
        恭喜您成功获得<b>{piecesOf(gift.data)}</b>份礼物
      </h2>
      <section className={styles.gift}>
        <Giver gift={gift.data}>
          <small>“{giverName(gift.data)}”对你说</small>
          <p>{greetings}</p>
        </Giver>
        <ul>
          {pointProductGiftInfoVOS?.map(goods => (
            <Received key={goods.id} goods={goods} design={design} />
          ))}
        </ul>
      </section>
    </GiftPage>
  )
}

interface ReceivedProps {
  goods: GiftContent
  design: IGiftInfo['giftStyleConfigSimpleInfoVO']
}

function Received({ goods, design }: ReceivedProps) {
  // False when there is one piece or no number, and React draws nothing for false. With an
  // orderBuyNum of 3 the row ends in "x 3".
  const pieces = (goods.orderBuyNum ?? 0) > 1 && <small>x {goods.orderBuyNum}</small>
  if (goods.productType === enum_product_type.equity)
    return (
      <li className={styles.right}>
        <span className={styles.label}>畅洗卡</span>
        <AppImage className={styles.scene} src={design?.picture1} />
        <p>
          <AppImage src={goods.pictureUrl} />
          <b>{goods.productName}</b>
          {pieces}
        </p>
      </li>
    )
  // Whatever isn't an equity product is drawn as a wash coupon, so a new product type would land
  // here too. An empty previewImage falls back to pictureUrl just as a missing one does.
  const { limitEndTime: end } = goods
  return (
    <li className={styles.coupon}>
      <span className={styles.label}>洗车券</span>
      <AppImage src={goods.previewImage || goods.pictureUrl} />
      <div>
        <b>{goods.productName}</b>
        {end && <small>有效期至：{getDateFormat(end, 'Y-M-D')}</small>}
      </div>
      {pieces}
    </li>
  )
}
