/*
 * Shows a gift to whoever holds its token and lets a signed-in driver claim it. The token from the
 * page address selects the gift; until that gift is there, a placeholder takes the whole page,
 * which also covers a missing token and a failed load. The button then leads either to the login
 * page or through the claim, after which the gift is loaded again so that the page shows its new
 * state.
 */
import { useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { fetchGiftOrderDetail2Api, fetchReceiveGiftApi } from '@/api/gifts'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { useDriver } from '@/models/useDriver'
import { showToast } from '@/platform/dialogs'
import { navigateTo, pageAddress } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'
import { useLoad } from '@/platform/useLoad'
import { GiftCard } from '../../shared/GiftCard'
import { GiftPage } from '../../shared/GiftPage'
import { GiftPlaceholder } from '../../shared/GiftPlaceholder'
import { Giver, giverName } from '../../shared/Giver'
import styles from './giftOpen.module.css'

/** A gift as its receiver finds it, behind the card from the chat. */
export default function GiftOpenPage() {
  // the link calls the gift's token so
  const { orderId: encrypt = '' } = usePageParams()
  const { userId } = useDriver()
  const whenOnTop = useWhenOnTop()
  const [isOpening, open] = useState(false)
  // An empty token is passed on as undefined; the placeholder below then shows a failure because
  // it checks `encrypt` itself.
  const gift = useLoad(encrypt || undefined, async () => {
    const found = await dataOf(fetchGiftOrderDetail2Api({ encrypt }))
    // An empty answer counts as a failure, so it can't pass for a loaded gift.
    if (!found) throw new Error('no gift')
    return found
  })

  async function receive() {
    if (!userId) return navigateTo('/pages/login/login')
    open(true)
    try {
      const received = await dataOf(fetchReceiveGiftApi({ encrypt }))
      if (!received) throw new Error('no order')
      showToast('操作成功', { succeeded: true })
      const { orderId } = received
      // From here on `orderId` is the id of the received order, no longer the gift's token.
      whenOnTop(() => navigateTo(pageAddress('/subPackageMall/pages/giftSuccess/index', { orderId })))
    } catch (failure) {
      showToast(failureText(failure))
    }
    // Reached after success and failure alike, as the catch ends the error: the button is freed
    // either way.
    open(false)
    gift.reload()
  }

  if (!gift.data)
    return (
      <GiftPlaceholder title="赠送礼物" failed={gift.failed || !encrypt} failure={gift.failure} retry={gift.reload} />
    )
  const { greetings, giftStyleConfigSimpleInfoVO: design, collectionStatus } = gift.data
  // Takes 1 and '1' alike; a missing status gives NaN, which leaves the gift open to claim.
  const isGone = Number(collectionStatus) === 1
  return (
    <GiftPage
      title="赠送礼物"
      backdrop={design?.picture2}
      foot={
        <FootBar>
          <Button busy={isOpening} disabled={isGone} onClick={receive}>
            {isGone ? '礼物已被领取' : userId ? '点击拆礼物' : '请登录'}
          </Button>
        </FootBar>
      }
    >
      <div className={styles.giver}>
        <Giver gift={gift.data}>{giverName(gift.data)}</Giver>
      </div>
      <p className={styles.words}>这是我精心为你准备的礼物！</p>
      <GiftCard greeting={greetings} picture={design?.picture1} from={giverName(gift.data)} />
    </GiftPage>
  )
}
