import { useEffect, useRef, useState } from 'react'
import { dataOf, failureText, listOf } from '@/api/answer'
import type { MachineStation } from '@/api/machineInfo'
import { getThirdList, getYintaiUser, setYintaiAuthorize } from '@/api/partnerUsers'
import { settings } from '@/constants/settings'
import { useLoad } from '@/loading/useLoad'
import { useSelector } from '@/models/useSelector'
import { showLoading, showToast } from '@/platform/dialogs'
import { navigateToWeb } from '@/platform/navigation'
import { useWhenOnTop } from '@/platform/page'
import { inTime } from '@/utils/inTime'
import { pageAddress } from '@/utils/query'

const STORE = '2412250431'
const APP = '10020'
/** Short, because the car can be washed without the store's answer. */
const PATIENCE = 6000

function linkAddress(deviceNo: string) {
  const back = pageAddress(`${settings.webOrigin}/pay/autowash-a0.html`, { deviceNo })
  const page = `${settings.storePartnerOrigin}/app/o2o/mj-ice-services/decorationAuth`
  // the store decodes its address once before it reads this one
  return pageAddress(page, { url: encodeURIComponent(back), deviceNo, authTo: APP })
}

interface ConsentFor {
  station?: MachineStation
  deviceNo: string
  /** The driver comes back from the store's page. */
  isBack: boolean
  /** Also asks members who don't come from the store's page. */
  asksAll: boolean
}

/** For machines of a department store. `isMissing`: the member hasn't let the app use their coupons yet. */
export function useStoreConsent({ station, deviceNo, isBack, asksAll }: ConsentFor) {
  const { userId, phone } = useSelector(({ userModel }) => userModel.userInfo)
  const partners = useLoad(station?.id, () => inTime(listOf(getThirdList({ factoryId: station?.id ?? '' })), PATIENCE))
  const isStore = !!partners.data?.some(({ uuid }) => uuid === STORE)

  const whenOnTop = useWhenOnTop()
  const wasSent = useRef(isBack)
  useEffect(() => {
    if (!isStore || wasSent.current) return
    wasSent.current = true
    whenOnTop(() => navigateToWeb(linkAddress(deviceNo)))
  }, [isStore, deviceNo, whenOnTop])

  const query = { mobile: phone ?? '', deviceNo }
  const isAsked = isStore && userId && (isBack || asksAll)
  const member = useLoad(isAsked ? `${userId} ${deviceNo}` : undefined, () =>
    inTime(dataOf(getYintaiUser(query)), PATIENCE),
  )
  const [agreed, setAgreed] = useState(false)
  const [isAgreeing, setAgreeing] = useState(false)
  const isMissing = !agreed && member.data?.success === false && member.data.errCode === 'no_authorized'

  async function agree() {
    setAgreeing(true)
    const endLoading = showLoading()
    const refusal = await dataOf(setYintaiAuthorize(query)).then(
      done => (done ? undefined : '授权失败，请稍后重试'),
      failureText,
    )
    endLoading()
    showToast(refusal ?? '授权成功')
    setAgreeing(false)
    setAgreed(!refusal)
    return !refusal
  }

  return { isChecked: partners.settled && (!isAsked || member.settled), isMissing, isAgreeing, agree }
}
