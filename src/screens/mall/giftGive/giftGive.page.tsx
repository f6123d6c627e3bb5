/*
 * Lets the driver send a paid gift to a friend or keep it. Sharing and loading work together:
 * after a share, the gift is loaded again, and either the result of `give` or the loaded status
 * can report success. Keeping it asks for the address of the gift and replaces this page with it.
 * The buttons at the foot disappear once the gift was sent or received.
 */
import { useEffect, useRef, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { fetchGiftOrderDetailApi } from '@/api/gifts'
import { GiftGoodsRow } from '@/components/gift/GiftGoodsRow'
import { giftAddress } from '@/components/gift/giftAddress'
import { giftState, piecesOf } from '@/components/gift/giftState'
import { useGiveGift } from '@/components/gift/useGiveGift'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { useLoad } from '@/loading/useLoad'
import { nothingChosen } from '@/models/giftGive'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { redirectTo } from '@/platform/navigation'
import { useLatest, usePageForeground, usePageParams, useWhenOnTop } from '@/platform/page'
import { GiftCard } from '../shared/GiftCard'
import { GiftPage } from '../shared/GiftPage'
import { GiftPlaceholder } from '../shared/GiftPlaceholder'
import styles from './giftGive.module.css'

export default function GiftGivePage() {
  const { orderId = '' } = usePageParams()
  const from = useSelector(({ userModel }) => userModel.userInfo.nickname)
  const { busy, give } = useGiveGift()
  const whenOnTop = useWhenOnTop()
  const [isOpening, open] = useState(false)
  const [isSent, send] = useState(false)
  // A ref, because the loader and the foreground handler must see the change at once, and nothing
  // on the page is drawn from it.
  const wasShared = useRef(false)

  // the driver may go back to the shop, and must not pay for the same gift again
  useEffect(() => void getDispatch()({ type: 'giftGive/updateGiftActiveList', payload: nothingChosen }), [])

  /** Both WeChat and the service may say that the gift was given; the driver reads it only once. */
  const celebrate = useLatest(() => {
    // After a share that succeeds, the reload may find the gift received and call this a second
    // time. `isSent` is true by then, so no second message appears.
    if (!isSent) showToast('赠送成功', { succeeded: true })
    send(true)
  })
  const gift = useLoad(orderId, async left => {
    const found = await dataOf(fetchGiftOrderDetailApi({ orderId }))
    // A gift that was already received when the page opened isn't celebrated: the driver must have
    // shared it from here first. Nor is anything said once `left()` is true.
    if (wasShared.current && !left() && found?.collectionStatus) celebrate()
    return found
  })
  // The friend may receive the gift while the driver is away in the chat, so coming back after a
  // share reads the status again. Without a share nothing is loaded.
  usePageForeground(() => wasShared.current && gift.reload())

  if (!gift.data) return <GiftPlaceholder title="赠送礼物" gift={gift} />
  const { greetings, giftStyleConfigSimpleInfoVO: design, pointProductGiftInfoVOS, picUrl } = gift.data
  // There is no order status here, so the state is judged by the gift's own status alone.
  const isReceived = giftState(undefined, gift.data.collectionStatus) === 'received'

  async function share() {
    // Set before the wait, since the page may come back to the foreground before `give` ends.
    wasShared.current = true
    if (await give({ orderId, picUrl })) celebrate()
    // Runs whether or not the gift was given, so that the label and the buttons follow the status
    // at the service.
    gift.reload()
  }
  async function keep() {
    open(true)
    try {
      const address = await giftAddress(orderId)
      // The address may arrive when another page covers this one, so the redirect is left to
      // `whenOnTop`.
      whenOnTop(() => redirectTo(address))
    } catch (failure) {
      showToast(failureText(failure))
      // The request may have failed because the gift is no longer waiting; loading it again shows
      // its present state.
      gift.reload()
    }
    open(false)
  }

  return (
    <GiftPage
      title="赠送礼物"
      backdrop={design?.picture2}
      foot={
        !isSent &&
        !isReceived && (
          <FootBar>
            <Button look="quiet" className={styles.keep} busy={isOpening} disabled={busy} onClick={keep}>
              送给自己
            </Button>
            <Button busy={busy} disabled={isOpening} onClick={share}>
              送给一位好友
            </Button>
          </FootBar>
        )
      }
    >
      <GiftCard greeting={greetings} picture={design?.picture1} from={from} />
      <section className={styles.goods}>
        <h2>
          已选<b>{piecesOf(gift.data)}</b>件礼物
          <span className={isReceived ? '' : styles.waiting}>{isReceived ? '已领取' : '待领取'}</span>
        </h2>
        <ul>
          {pointProductGiftInfoVOS?.map(goods => (
            <GiftGoodsRow key={goods.id} goods={{ ...goods, count: goods.orderBuyNum }} withPrice={false} />
          ))}
        </ul>
      </section>
    </GiftPage>
  )
}
