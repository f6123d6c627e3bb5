import { get, post, postForm, QUIET } from './endpoint'
import { phoneMoment } from './phoneTime'
import { asSent, flag, json, list, number, reading, record, type Sent, text } from './readers'
import type { Id, Numeric } from './records'
import { withFixed } from './withFixed'

/** What a machine's communication box reports: each point's latest value, which some boxes write as text. */
export type SentPoints = Record<string, Numeric | null>
export type MachinePoints = Record<string, number | undefined>

const points = (sent: SentPoints): MachinePoints =>
  Object.fromEntries(Object.entries(sent).map(([name, value]) => [name, number(value)]))

const washAlarm = record({
  /** 0, or none, until the service has recognised the alarm. */
  washAlarmCategoryId: number,
  name: text,
  resetTip: json(
    record({
      /** Names of pictures, by the machine's number at its station. */
      alarmPic: asSent<Record<string, string | undefined> | null | undefined>,
      /** Causes, joined by "$". */
      sceneTxt: text,
    }),
  ),
  /** Parts separated by "$_$"; the second is advice. */
  prompt: text,
  /** 1: the driver got the money back. */
  refundType: number,
  grantResetType: number,
})
export type SentWashAlarm = Sent<typeof washAlarm>
export type WashAlarmInfo = ReturnType<typeof washAlarm>

const BOX = { cloudType: 1, machineType: 'fbox' }

export const machineFboxStatusAPI = reading(
  get<{ id: Id }, SentPoints | null>('/device/deviceAttributeValue/getLatestValueByDeviceId', QUIET),
  points,
)

export const machineFboxStatusTunnelAPI = reading(
  get<{ deviceId: Id }, SentPoints | null>('/device/deviceAttributeValue/listLatestValuesByDeviceId', QUIET),
  points,
)

/** Has the service watch a machine's box, whose id it takes. */
export const startMachineDmonAPI = withFixed<{ deviceId: string }, unknown>(
  post('/device/deviceNew/dmon/start', QUIET),
  BOX,
)

const machineState = record({
  /** 1 and 2: a car is about to drive in. */
  status: number,
  /** When the box last told of itself. */
  triggerTime: phoneMoment,
})
export const getMachineStateAPI = reading(
  withFixed<{ boxId: string }, Sent<typeof machineState> | null>(get('/device/deviceNew/state/get'), BOX),
  machineState,
)

/** A step of a machine's program; status 0 isn't active. */
const washStep = record({ pointName: text, status: number })
export type WashStep = ReturnType<typeof washStep>
const washSteps = list(washStep)

/** The steps of the wash that a box's machine runs. */
export const machineWashProcessListAPI = reading(
  withFixed<{ deviceId: string }, Sent<typeof washSteps>>(get('/device/deviceNew/listMachineProcess', QUIET), BOX),
  washSteps,
)

/** Tells the machine that a car comes. */
export const washorderPrepareAnticollisionAPI = get<{ deviceNo: string }>('/washorder/prepare/anticollision', QUIET)

/** Whether a camera watches the car's doors. */
export const electronFenceHasAPI = reading(
  get<{ factoryId: Id }, Sent<typeof flag>>('/factory/factoryDeviceElectronicFence/checkElectronicFenceConfig'),
  flag,
)

export const electronFenceStatusAPI = reading(
  get<{ factoryId: Id }, SentPoints | null>('/factory/factoryDeviceElectronicFence/inspectionPointInformation', QUIET),
  points,
)

/** 0: stopped, and has to go back to its place first; 2: on its way there. */
const recoveryState = record({ status: number })
export const checkMachineRecoverStatusApi = reading(
  get<{ deviceNo: string }, Sent<typeof recoveryState> | null>('/washorder/userHome/checkMachineRecoverStatus', QUIET),
  recoveryState,
)

/** The emergency stop. */
export const getWashorderWashCarStopAPI = postForm<{ factoryNo: string; orderNo: string }>('/washorder/washCar/stop')

export const getWashorderAlarmAPI = reading(
  get<{ orderId: Id }, SentWashAlarm | null>('/washorder/alarmInfoAndCategory', QUIET),
  washAlarm,
)

/** Whether the driver may send the machine back to its place. */
const alarmOfDriver = record({ userRecovery: flag })
export const getAlarm = reading(
  get<{ orderId: Id }, Sent<typeof alarmOfDriver> | null>('/washorder/washAlarm/getByUser', QUIET),
  alarmOfDriver,
)

/** Whether the driver may scan the machine again. */
export const isCanScanVDL = reading(get<{ orderId: Id }, Sent<typeof flag>>('/washorder/canScanByVdl'), flag)

/** Sends a stopped machine back to its place. */
export const microOrdinaryAutoResetV2Api = get<{ deviceNo: string }>('/washorder/userHome/ordinaryAutoResetV2')

export const microStopMachineV2Api = get<{ deviceNo: string }>('/washorder/userHome/stopMachineV2')

/** Older machines; the answer's message tells whether it is on its way or already there. */
export const microAutoResetApi = get<{ deviceNo: string }>('/washorder/washCar/autoReset')

/** Opens (1) or closes (0) a tunnel's exit. */
export const changeGateStatusApiMicro = get<{ deviceNo: string; status: 0 | 1 }>('/washorder/washCar/switchTunnelGate')
