import { get, PATIENT, post, postForm, QUIET } from './endpoint'
import { phoneMoment } from './phoneTime'
import { asSent, flag, json, list, number, reading, record, type Sent, text } from './readers'
import type { Id, Numeric } from './records'
import { withFixed } from './withFixed'

/** The latest values of a machine's points, by name. Some machines send the numbers as text. */
export type SentPoints = Record<string, Numeric | null>
export type MachinePoints = Record<string, number | undefined>

const points = (sent: SentPoints): MachinePoints =>
  Object.fromEntries(Object.entries(sent).map(([name, value]) => [name, number(value)]))

const washAlarm = record({
  washAlarmCategoryId: number,
  name: text,
  resetTip: json(
    record({
      alarmPic: asSent<Record<string, string | undefined> | null | undefined>,
      /** Causes, joined by "$". */
      sceneTxt: text,
    }),
  ),
  /** Parts joined by "$_$"; the second one is advice for the driver. */
  prompt: text,
  /** 1: the driver has got the money back. */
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

/** `deviceId` is the id of the machine's box, which the service only watches after this call. */
export const startMachineDmonAPI = withFixed<{ deviceId: string }, unknown>(
  post('/device/deviceNew/dmon/start', QUIET),
  BOX,
)

const machineState = record({
  /** 1 and 2: a car is about to drive in. */
  status: number,
  triggerTime: phoneMoment,
})
export const getMachineStateAPI = reading(
  withFixed<{ boxId: string }, Sent<typeof machineState> | null>(get('/device/deviceNew/state/get'), BOX),
  machineState,
)

/** The machine skips a step with status 0. */
const washStep = record({ pointName: text, status: number })
export type WashStep = ReturnType<typeof washStep>
const washSteps = list(washStep)

export const machineWashProcessListAPI = reading(
  withFixed<{ deviceId: string }, Sent<typeof washSteps>>(get('/device/deviceNew/listMachineProcess', QUIET), BOX),
  washSteps,
)

export const washorderPrepareAnticollisionAPI = get<{ deviceNo: string }>('/washorder/prepare/anticollision', QUIET)

/** Tells whether a camera watches the car's doors. */
export const electronFenceHasAPI = reading(
  get<{ factoryId: Id }, Sent<typeof flag>>('/factory/factoryDeviceElectronicFence/checkElectronicFenceConfig'),
  flag,
)

export const electronFenceStatusAPI = reading(
  get<{ factoryId: Id }, SentPoints | null>('/factory/factoryDeviceElectronicFence/inspectionPointInformation', QUIET),
  points,
)

/** 0: the machine has stopped and has to drive back to its place first; 2: it is on its way there. */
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

const alarmOfDriver = record({ userRecovery: flag })
export const getAlarm = reading(
  get<{ orderId: Id }, Sent<typeof alarmOfDriver> | null>('/washorder/washAlarm/getByUser', QUIET),
  alarmOfDriver,
)

export const isCanScanVDL = reading(get<{ orderId: Id }, Sent<typeof flag>>('/washorder/canScanByVdl'), flag)

/** Sends a stopped machine back to its place. */
export const microOrdinaryAutoResetV2Api = get<{ deviceNo: string }>('/washorder/userHome/ordinaryAutoResetV2')

export const microStopMachineV2Api = get<{ deviceNo: string }>('/washorder/userHome/stopMachineV2')

/** The same for older machines. The message says whether the machine is on its way or already there. */
export const microAutoResetApi = get<{ deviceNo: string }>('/washorder/washCar/autoReset')

/** Opens (1) or closes (0) the exit gate of a tunnel. */
export const changeGateStatusApiMicro = get<{ deviceNo: string; status: 0 | 1 }>(
  '/washorder/washCar/switchTunnelGate',
  PATIENT,
)
