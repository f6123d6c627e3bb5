/*
 * Shows a received gift link and lets the driver take the gift into the account. `receive` sends
 * guests to the login first, then claims the gift and moves on to the success page. If the claim
 * fails, it matters whether the service refused or its answer was lost: after a lost one, the gift
 * is read again to learn whether it has a receiver. Each attempt ends with a reload, which updates
 * the button.
 */
import { useRef, useState } from 'react'
import { dataOf, failureText, recordOf, wasRefused } from '@/api/answer'
import { fetchGiftOrderDetail2Api, fetchReceiveGiftApi, type IGiftInfo } from '@/api/gifts'
import { piecesOf } from '@/components/gift/giftState'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { pages } from '@/constants/pages'
import { enum_tab_type } from '@/constants/tabs'
import { useLoad } from '@/loading/useLoad'
import { gotoHomePage } from '@/models/homePage'
import { useDriver } from '@/models/useDriver'
import { showModal, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import { usePageParams, useWhenOnTop } from '@/platform/page'
import { GiftCard } from '../shared/GiftCard'
import { GiftPage } from '../shared/GiftPage'
import { GiftPlaceholder } from '../shared/GiftPlaceholder'
import { Giver, giverName } from '../shared/Giver'
import styles from './giftOpen.module.css'

/**
 * A gift that is missing, or has no status, counts as not received.
 */
const hasReceiver = (gift?: IGiftInfo | null) => !!gift?.collectionStatus

const sayItMayBeTheirs = () =>
  showModal({
    content: '网络不稳定，没有收到领取结果。礼物可能已经在您的账户里，请到“我的”查看。',
    confirmText: '去查看',
    success: ({ confirm }) => confirm && gotoHomePage(enum_tab_type.mine),
  })

export default function GiftOpenPage() {
  // the link calls the token of the gift `orderId`
  const { orderId: encrypt = '' } = usePageParams()
  const { userId, isSettled } = useDriver()
  const whenOnTop = useWhenOnTop()
  const [isOpening, open] = useState(false)
  // Kept apart from `useLoad`, because `receive` needs the fresh result itself and not only a
  // redrawn page.
  const read = () => dataOf(fetchGiftOrderDetail2Api({ encrypt }))
  const gift = useLoad(encrypt, read)
  // after a lost answer, the gift may already belong to this driver
  const wasAnswerLost = useRef(false)

  async function receive() {
    // Returns before `isOpening` is set, so the button is free again when the driver comes back
    // from the login.
    if (!userId) return navigateTo(pages.login())
    open(true)
    try {
      const { orderId } = await recordOf(fetchReceiveGiftApi({ encrypt }))
      showToast('操作成功', { succeeded: true })
      whenOnTop(() => navigateTo(pages.gifts.success({ orderId })))
    } catch (failure) {
      // Stays true once it was set. If the first answer is lost and a second tap is refused
      // because the gift is taken, the refusal alone must not hide that this driver may own it.
      wasAnswerLost.current ||= !wasRefused(failure)
      // If this read fails too, it gives undefined, which counts as no receiver, and the driver
      // sees the text of the first failure. Even a receiver that is found may be somebody else,
      // hence the careful words of the dialog.
      if (wasAnswerLost.current && hasReceiver(await read().catch(() => undefined))) whenOnTop(sayItMayBeTheirs)
      else showToast(failureText(failure))
    }
    open(false)
    // Also runs after a success, so a driver who returns from the success page finds the gift
    // marked as taken.
    gift.reload()
  }

  if (!gift.data) return <GiftPlaceholder title="赠送礼物" gift={gift} />
  const { greetings, giftStyleConfigSimpleInfoVO: design } = gift.data
  const isGone = hasReceiver(gift.data)
  // The button is busy until it's known who the driver is, but not for a gift that is gone, where
  // this makes no difference. While that is open it already shows the text for opening, so a
  // signed-in driver doesn't see "请登录" flash by.
  return (
    <GiftPage
      title="赠送礼物"
      backdrop={design?.picture2}
      foot={
        <>
          {!isGone && <p className={styles.brings}>拆开后，{piecesOf(gift.data)}件洗车好礼放入您的账户</p>}
          <FootBar>
            <Button busy={isOpening || (!isSettled && !isGone)} disabled={isGone} onClick={receive}>
              {isGone ? '礼物已被领取' : userId || !isSettled ? '点击拆礼物' : '请登录'}
            </Button>
          </FootBar>
        </>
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
