import { useEffect, useRef } from 'react'
import { Analytics } from '@/api/analytics'
import { callStation, onlineService } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import { getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import { getLocation } from '@/platform/location'
import { useLatest, usePageModal, useUntil } from '@/platform/page'
import type { Coordinates } from '@/platform/position'
import { rememberPosition } from '@/platform/useLocation'
import { isTooFar } from './distance'
import { GRANTS, useGrant } from './useGrants'

const permissionDesc = {
  title: '位置权限使用说明',
  content: '我们访问您的位置信息，确定您与站点的距离，以确保洗车安全',
}

/** Machines at which a driver has passed, as long as the page that checked it is open. */
const passed = new Set<string>()

interface PositionCheckFor {
  station?: StationOfMachine
  /** Follows a page that has checked it: whoever passed there isn't asked again. */
  isSecondPage?: boolean
  /** Nobody goes on before there is a position, or the driver has vouched for it. */
  insists?: boolean
  /** How the question after a lost position names the station. */
  place?: string
  /** For analytics. */
  vouchedReason: string
  onLocated?: (position: Coordinates) => void
  /** Called when the driver vouches for being at the station. */
  onVouched?: () => void
}

const driver = () => getState().userModel.userInfo

/** Makes sure that whoever orders stands at the station. */
export function usePositionCheck({
  station,
  isSecondPage,
  insists,
  place = '',
  vouchedReason,
  ...on
}: PositionCheckFor) {
  const deviceNo = station?.factoryDevice.deviceNo ?? ''
  const { userId } = driver()
  const { isGranted, isKnown } = useGrant(deviceNo || undefined, userId, GRANTS.anyPlace)
  const here = useRef<Coordinates>(undefined)
  const vouched = useRef(false)
  const wasFar = useRef(false)
  const asking = useRef<Promise<void>>(undefined)
  const ask = usePageModal()
  const hasPassed = () => !!isSecondPage && passed.has(deviceNo)

  function vouch() {
    vouched.current = true
    const userid = String(driver().userId || 0)
    Analytics.onEventObject('get_location', { status: 'fail', reason: vouchedReason, userid })
    on.onVouched?.()
  }

  const askDriver = () =>
    ask({
      title: '获取定位超时',
      content: `网络环境不稳定，暂时无法获取您的位置，请开启GPS后重试。若确认已到达${place}，可点击确认按钮继续洗车。`,
      confirmText: '确认洗车',
      cancelText: '联系客服',
      success({ confirm, cancel }) {
        if (confirm) vouch()
        if (cancel) onlineService('定位超时')
      },
    })

  const locate = useLatest(async (isShowedTip = false) => {
    if (asking.current || here.current) return
    asking.current = getLocation({
      permissionDesc,
      isShowedTip,
      success(position) {
        here.current = position
        rememberPosition(position.latitude, position.longitude)
        on.onLocated?.(position)
      },
      error: () => mayAsk() && askDriver(),
    }).then(() => undefined)
    await asking.current
    asking.current = undefined
  })
  const mounted = useRef(false)
  const isSettled = useLatest(() => isKnown)
  const until = useUntil()
  const mayAsk = useLatest(() => mounted.current && !isGranted && !vouched.current)

  useEffect(() => {
    mounted.current = true
    return () => {
      mounted.current = false
      if (!isSecondPage) passed.delete(deviceNo)
    }
  }, [deviceNo, isSecondPage])
  const isWanted = isKnown && !isGranted && !hasPassed()
  useEffect(() => {
    if (isWanted) locate()
  }, [isWanted, locate])

  const refuse = () =>
    ask({
      title: '很抱歉',
      content:
        '您的定位与洗车机距离过远，为了保护您的车辆安全，我们中止了此次服务，请抵达洗车点后重新扫码洗车，感谢配合。',
      confirmText: '返回重试',
      cancelText: '联系客服',
      success({ confirm, cancel }) {
        here.current = undefined
        wasFar.current = true
        if (confirm) locate()
        if (cancel) callStation(station)
      },
    })

  const isProved = useLatest(() => isGranted || vouched.current || hasPassed())
  function judge() {
    if (isProved()) return true
    if (here.current) {
      if (!station || !isTooFar(here.current, station)) return true
      refuse()
      return false
    }
    // who was too far away doesn't get past by losing the position
    if (!insists && !wasFar.current) return true
    showToast('正在获取定位信息')
    locate(true)
    return false
  }
  /** Whether the driver may go on; otherwise they have been told why not. */
  const isHere = useLatest(() => {
    const mayGoOn = judge()
    if (mayGoOn) passed.add(deviceNo)
    return mayGoOn
  })
  return {
    isHere,
    /** The same for a tap that may wait until the phone has found its position. */
    async arrives() {
      if (!hasPassed() && (!isSettled() || asking.current)) {
        showToast('正在获取定位信息')
        await until(isSettled)
        await asking.current
        // a driver without a position is being asked
        if (!isProved() && !here.current) return false
      }
      return isHere()
    },
  }
}
