/*
 * Keeps a driver from starting a machine that they aren't standing at. The position is asked for
 * once the operator's grant is known and isn't enough by itself, and `isHere` or `arrives` then
 * judges it at the moment of ordering. A grant, the driver's own word or a pass from the page
 * before makes the position unnecessary. Passes are shared between pages through the module's
 * `passed` set, so its entries must be removed when the checking page goes.
 */
import { useEffect, useRef } from 'react'
import { callStation, onlineService } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import { reportEvent } from '@/models/reportEvent'
import { getState } from '@/models/storeFactory'
import { type ModalChoice, showToast } from '@/platform/dialogs'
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

const lostPosition = (place: string) => ({
  title: '获取定位超时',
  content: `网络环境不稳定，暂时无法获取您的位置，请开启GPS后重试。若确认已到达${place}，可点击确认按钮继续洗车。`,
  confirmText: '确认洗车',
  cancelText: '联系客服',
})
const tooFar = {
  title: '很抱歉',
  content: '您的定位与洗车机距离过远，为了保护您的车辆安全，我们中止了此次服务，请抵达洗车点后重新扫码洗车，感谢配合。',
  confirmText: '返回重试',
  cancelText: '联系客服',
}

/**
 * Holds one position and lets one request run at a time. Once `here` is filled, `locate` returns
 * without asking, so a caller who wants a fresh position has to clear `here` first.
 */
function useFix(onLocated: (position: Coordinates) => void, onLost: (failure: object) => void) {
  const here = useRef<Coordinates>(undefined)
  const asking = useRef<Promise<unknown>>(undefined)
  const locate = useLatest((isShowedTip = false) => {
    if (asking.current || here.current) return
    const success = (position: Coordinates) => {
      here.current = position
      rememberPosition(position.latitude, position.longitude)
      onLocated(position)
    }
    // The promise is kept so that `arrives` can wait for it. It is cleared after success and
    // failure alike, otherwise no later call could ask again.
    asking.current = getLocation({ permissionDesc, isShowedTip, success, error: onLost }).finally(() => {
      asking.current = undefined
    })
  })
  return { here, asking, locate }
}

/** Machines for which the driver's position was accepted, while the page that checked it is open. */
const passed = new Set<string>()

interface PositionCheckFor {
  station?: StationOfMachine
  /** The page before this one has checked the position. */
  isSecondPage?: boolean
  /** The driver can't go on without a position, unless they confirm that they are at the station. */
  insists?: boolean
  place?: string
  /**
   * Sent with the event that records that the driver vouched for being at the station.
   */
  vouchedReason: string
  onLocated?: (position: Coordinates) => void
  onVouched?: () => void
  onLost?: (failure: object) => void
}

const driver = () => getState().userModel.userInfo

export function usePositionCheck({ station, isSecondPage, insists, place = '', ...on }: PositionCheckFor) {
  const deviceNo = station?.factoryDevice.deviceNo ?? ''
  const { isGranted, isKnown } = useGrant(deviceNo || undefined, driver().userId, GRANTS.anyPlace)
  const vouched = useRef(false)
  const wasFar = useRef(false)
  const ask = usePageModal()
  // A second page may use the pass of the first one; a first page has to earn its own.
  const isProved = useLatest(() => isGranted || vouched.current || (!!isSecondPage && passed.has(deviceNo)))

  function vouch() {
    vouched.current = true
    reportEvent('get_location', { status: 'fail', reason: on.vouchedReason })
    on.onVouched?.()
  }
  const isOpen = useRef(false)
  const { here, asking, locate } = useFix(
    position => on.onLocated?.(position),
    failure => {
      on.onLost?.(failure)
      // A failure can come after the page has gone or after a grant has arrived. `onLost` still
      // hears of it, but the driver isn't asked.
      if (!isOpen.current || isProved()) return
      const success = ({ confirm, cancel }: ModalChoice) => {
        if (confirm) vouch()
        if (cancel) onlineService('定位超时')
      }
      ask({ ...lostPosition(place), success })
    },
  )
  // The cleanup runs with the old `deviceNo`, so a first page drops the pass of the machine it is
  // leaving. A second page leaves the entry alone, because it doesn't own it.
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      if (!isSecondPage) passed.delete(deviceNo)
    }
  }, [deviceNo, isSecondPage])
  useEffect(() => {
    // Waiting for the grant spares a driver who may order from any place the question for their
    // position.
    if (isKnown && !isProved()) locate()
  }, [isKnown, isProved, locate])

  function refuse() {
    const success = ({ confirm, cancel }: ModalChoice) => {
      // Must come before `locate`, which returns at once while a position is held. It is cleared
      // on cancel too, so the rejected position isn't judged again.
      here.current = undefined
      wasFar.current = true
      if (confirm) locate()
      if (cancel) callStation(station)
    }
    ask({ ...tooFar, success })
  }
  function judge() {
    // The order matters: proof beats a position, a known position beats leniency, and only then
    // does a missing position count. A driver without a position passes if `insists` is false, but
    // not after having once been too far away.
    if (isProved()) return true
    if (here.current) {
      // Without a station there is nothing to measure against, so the position counts as near.
      const isNear = !station || !isTooFar(here.current, station)
      if (!isNear) refuse()
      return isNear
    }
    // a driver who was too far away must not get past the check by switching the position off
    if (!insists && !wasFar.current) return true
    showToast('正在获取定位信息')
    // The position can't be there yet, so this call refuses and the driver has to try again.
    locate(true)
    return false
  }
  const isHere = useLatest(() => {
    const mayGoOn = judge()
    // Leaves the pass that a second page looks up in `isProved`.
    if (mayGoOn) passed.add(deviceNo)
    return mayGoOn
  })

  const isAnswered = useLatest(() => isKnown || isProved())
  const until = useUntil()
  return {
    isHere,
    /** The same, but waits until the phone has found its position. */
    async arrives() {
      // With proof, or with the grant known and no request running, there is nothing to wait for.
      if (isProved() || (isAnswered() && !asking.current)) return isHere()
      showToast('正在获取定位信息')
      // The grant comes first, because the automatic request only starts after it; `asking` may be
      // empty until then.
      await until(isAnswered)
      await asking.current
      // After waiting, a missing position refuses even if `insists` is false, which `isHere` alone
      // might let through.
      return (isProved() || !!here.current) && isHere()
    },
  }
}
