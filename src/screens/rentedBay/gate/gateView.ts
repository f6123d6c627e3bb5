/*
 * Decides what the gate says about a station and a device, without any state of its own.
 * bayClosure picks the notice that replaces the page, gateButton the foot button. In both the
 * first matching rule wins, so moving a check changes which reason the driver sees.
 */
import type { IBayDevice, IBayStation } from '@/api/bay'
import { BayOperation } from '@/constants/bays'
import { ArmWork } from '@/constants/machine'
import { OUT_OF_REACH } from '../shared/bayCodes'

interface Notice {
  title: string
  text: string
}

const closures: Record<string, Notice | undefined> = {
  [BayOperation.opensSoon]: { title: '即将开业，敬请期待', text: '感谢您关注Vandrel智能洗车' },
  [BayOperation.maintained]: { title: '站点维护中', text: '设备保养，暂时无法服务' },
  [BayOperation.closed]: { title: '门店已关闭', text: '暂时无法服务' },
}

/**
 * Only an explicit false counts as off; a missing flag does not.
 */
export const isSelfServiceOff = (station: IBayStation) => station.enableSelfHelpWash === false

export function bayClosure(station: IBayStation, resetFailed = false): Notice | undefined {
  if (resetFailed) return { title: '复位失败', text: '设备异常，暂时无法服务' }
  // Hours matter only where self-service is on. From 09:30 to 18:00 the text begins with
  // 09:30-18:00, and a missing time leaves its place blank.
  if (station.enableSelfHelpWash && station.businessHoursRange === false) {
    const { businessStartTimeSimple: from = '', businessEndTimeSimple: to = '' } = station
    return {
      title: '非可用时段',
      text: `${from}-${to}才能自助扫码洗车，现在为人工服务时段，请到店联系工作人员为您服务`,
    }
  }
  // A missing or unlisted status gives undefined, which means no closure.
  return closures[station.stationOperationStatus ?? '']
}

export interface GateButton {
  text: string
  act?: 'call' | 'reset' | 'goOn'
  note?: string
  busy?: boolean
}

/**
 * Washing is included because it gets its own waiting note further down. The type unknown[] lets
 * includes take any work status.
 */
const READY: unknown[] = [ArmWork.ready, ArmWork.washing, ArmWork.paused]

export function gateButton(
  station: IBayStation,
  device: IBayDevice | undefined,
  isResetting: boolean,
): GateButton | undefined {
  if (!device) return { text: '下一步', busy: true }
  const work = device.workStatus
  if (work === ArmWork.unusable) return { text: '联系客服', act: 'call', note: OUT_OF_REACH }
  if (work === ArmWork.stopped)
    return isResetting
      ? { text: '复位中', busy: true }
      : { text: '请复位', act: 'reset', note: '请先恢复设备到初始位置' }
  // A work status that no rule knows gives no button at all.
  if (!READY.includes(work)) return undefined
  if (device.otaUpgradeStatus) return { text: '下一步', note: '系统升级中，请等待3～5分钟' }
  if (isSelfServiceOff(station)) return { text: '下一步', note: '自助未开启或已过期，无法服务' }
  if (work === ArmWork.washing) return { text: '下一步', note: '设备服务中，请等待' }
  return { text: '下一步', act: 'goOn' }
}
