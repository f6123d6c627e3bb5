import type { DeviceMessage } from '@/api/refuelling'
import { ownValue } from '@/utils/ownValue'
import manualOpenCover from '../order/cover.svg'
import closeLid from './closeLid.svg'
import personIntrusion from './intrusion.svg'

interface Notice {
  title: string
  info?: string
  img?: string
  btnText?: string
  confirm?: 'goOn' | 'acknowledge' | 'finish'
}

const called = { btnText: '我知道了', confirm: 'acknowledge' } as const
const staffComes = { info: '已呼叫油站人员前来处理，请耐心等待', ...called }

export const notices = {
  manualOpenCover: { title: '请手动开盖', img: manualOpenCover, btnText: '已完成，继续', confirm: 'goOn' },
  unlockTankCap: {
    title: '请确认油箱盖是否已解锁',
    img: manualOpenCover,
    btnText: '已解锁，继续加油',
    confirm: 'goOn',
  },
  oilGunEctopic: { title: '油枪异位', ...staffComes },
  oilNotComeOut: { title: '油品未出', ...staffComes },
  oilGaugeNotZero: { title: '码表未归零', ...staffComes },
  refuelFailureToManual: { title: '人工服务', info: '特殊汽车，已呼叫油站人员人工服务，请耐心等待', ...called },
  closeTankCap: {
    title: '请自己关盖',
    img: closeLid,
    info: '检测到特殊油箱盖，请手动关闭油盖。',
    btnText: '已完成',
    confirm: 'finish',
  },
  // without a button, because only the device can take this notice away
  personIntrusion: {
    title: '人员入侵',
    img: personIntrusion,
    info: '系统检测到人员在机器人工作区内，人员离开后将自动恢复加油',
  },
  hardworkReset: { title: '设备已急停', info: '急停按钮被工作人员按下，请耐心等待', ...called },
  hardworkPause: { title: '设备已暂停', info: '暂停按钮被工作人员按下，请耐心等待', ...called },
} satisfies Record<string, Notice>

export type NoticeKind = keyof typeof notices

const codes = (prefix: string, numbers: string) => numbers.split(' ').map(number => `${prefix}-${number}`)

const manualService = codes(
  '106',
  '1001 1003 1010 1011 1012 1013 1014 1015 1016 1017 1018 1019 1020 1021 1022 1023 1024 1025 1026 1028 1030 ' +
    '5004 5005 5006 5007 5009 5016 5018 5019 5020 5021 5022 5023 5024 5025 5026 5027 5028 5029 5030 5031 5032 5033 ' +
    '5034 5035 5044 5045',
)
const openByHand = [...codes('101', '1001 1004 1029 5041 5042 5043 5046'), ...codes('106', '1027 5038 5039')]

const kinds: Record<string, NoticeKind> = {
  ...Object.fromEntries(manualService.map(code => [code, 'refuelFailureToManual'])),
  ...Object.fromEntries(openByHand.map(code => [code, 'manualOpenCover'])),
  '101-5017': 'unlockTankCap',
  '102-5001': 'oilGunEctopic',
  '103-5003': 'oilNotComeOut',
  '103-5015': 'oilGaugeNotZero',
  '106-5040': 'closeTankCap',
  '107-1002': 'personIntrusion',
  '108-5011': 'hardworkReset',
  '109-5012': 'hardworkPause',
}

/** Somebody has pressed the stop at the machine. The driver sees this at once, with nothing to confirm. */
const EMERGENCY = '108-1005'
const RECOVERED = ['110-1006', '0']

const endsOrder = new Set([
  ...codes('106', '1018 1023 1026 5007 5023 5024 5026 5027 5030 5031 5032 5033 5034 5035'),
  EMERGENCY,
  '108-5011',
])

interface Warning {
  title: string
  text?: string
  mayClose: boolean
}

/** A notice waits for the driver's answer. A warning stays until others have mended the fault. */
export interface Alert {
  notice?: { kind: NoticeKind; info?: string; code: string; detail?: string }
  warning?: Warning
}

export function hear(alert: Alert, message: DeviceMessage | null): Alert {
  const { code = '', msg, userDetailMsg } = message ?? {}
  if (!code || RECOVERED.includes(code)) return {}
  if (code === EMERGENCY) return { warning: { title: '设备已急停', text: userDetailMsg || msg, mayClose: true } }
  const kind = ownValue(kinds, code)
  return kind ? { notice: { kind, info: msg, code, detail: userDetailMsg } } : alert
}

/** After the order only this notice concerns the driver, because nobody else closes the tank. */
export const afterOrder = ({ notice }: Alert): Alert => (notice?.kind === 'closeTankCap' ? { notice } : {})

/** The fault stays on the screen as a warning until it is over. */
export function acknowledge({ notice }: Alert): Alert {
  if (!notice) return {}
  const { title, info }: Notice = notices[notice.kind]
  return { warning: { title, text: notice.detail || notice.info || info, mayClose: endsOrder.has(notice.code) } }
}
