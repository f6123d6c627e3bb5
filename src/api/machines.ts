import { get, post, postForm } from './endpoint'
import type { Id, Numeric } from './records'
import { withFixed } from './withFixed'

/** What a machine's communication box reports: each point's latest value. */
export type MachinePoints = Record<string, Numeric>

export interface WashAlarmInfo {
  /** 0, or none, until the service has recognised the alarm. */
  washAlarmCategoryId?: number
  name?: string
  /** JSON text: the machine's pictures by station number, and the causes. */
  resetTip?: string
  /** Parts separated by "$_$"; the second is advice. */
  prompt?: string
  /** 1: the driver got the money back. */
  refundType?: number
  grantResetType?: number
}

const BOX = { cloudType: 1, machineType: 'fbox' }

export const machineFboxStatusAPI = get<{ id: Id }, MachinePoints | null>(
  '/device/deviceAttributeValue/getLatestValueByDeviceId',
)

export const machineFboxStatusTunnelAPI = get<{ deviceId: Id }, MachinePoints | null>(
  '/device/deviceAttributeValue/listLatestValuesByDeviceId',
)

/** Has the service watch a machine's box, whose id it takes. */
export const startMachineDmonAPI = withFixed<{ deviceId: string }, unknown>(post('/device/deviceNew/dmon/start'), BOX)

export const getMachineStateAPI = withFixed<{ boxId: string }, { status: string; triggerTime?: number } | null>(
  get('/device/deviceNew/state/get'),
  BOX,
)

/** The steps of the wash that a box's machine runs; status "0" isn't active. */
export const machineWashProcessListAPI = withFixed<
  { deviceId: string },
  { pointName: string; status: string }[] | null
>(get('/device/deviceNew/listMachineProcess'), BOX)

/** Tells the machine that a car comes. */
export const washorderPrepareAnticollisionAPI = get<{ deviceNo: string }>('/washorder/prepare/anticollision')

/** Whether a camera watches the car's doors. */
export const electronFenceHasAPI = get<{ factoryId: Id }, boolean | null>(
  '/factory/factoryDeviceElectronicFence/checkElectronicFenceConfig',
)

export const electronFenceStatusAPI = get<{ factoryId: Id }, MachinePoints | null>(
  '/factory/factoryDeviceElectronicFence/inspectionPointInformation',
)

/** 0: stopped, and has to go back to its place first; 2: paused. */
export const checkMachineRecoverStatusApi = get<{ deviceNo: string }, { status: number } | null>(
  '/washorder/userHome/checkMachineRecoverStatus',
  { hiddenErrToast: true },
)

/** The emergency stop. */
export const getWashorderWashCarStopAPI = postForm<{ factoryNo: string; orderNo: string }>('/washorder/washCar/stop')

export const getWashorderAlarmAPI = get<{ orderId: Id }, WashAlarmInfo | null>('/washorder/alarmInfoAndCategory')

/** 1: the driver may send the machine back to its place. */
export const getAlarm = get<{ orderId: Id }, { userRecovery?: number } | null>('/washorder/washAlarm/getByUser')

/** 1: the driver may scan the machine again. */
export const isCanScanVDL = get<{ orderId: Id }, number | null>('/washorder/canScanByVdl')

/** Sends a stopped machine back to its place. */
export const microOrdinaryAutoResetV2Api = get<{ deviceNo: string }>('/washorder/userHome/ordinaryAutoResetV2')

export const microStopMachineV2Api = get<{ deviceNo: string }>('/washorder/userHome/stopMachineV2')

/** Older machines; the answer's message tells whether it is on its way or already there. */
export const microAutoResetApi = get<{ deviceNo: string }>('/washorder/washCar/autoReset')

/** Opens (1) or closes (0) a tunnel's exit. */
export const changeGateStatusApiMicro = get<{ deviceNo: string; status: 0 | 1 }>('/washorder/washCar/switchTunnelGate')
