/*
 * Holds the wash bays in memory and translates them into the shapes that the API sends. Each site
 * gets a changeable setting and a machine, and both reach the outside through one tell function.
 * The two translators read setting and machine at the time of the call, so a changed setting shows
 * in the next answer.
 */
import type { SentBayDevice, SentBayStation } from '../../src/api/bay'
import { BayOperation } from '../../src/constants/bays'
import { ArmWork } from '../../src/constants/machine'
import type { Clock } from '../service/clock'
import { SiteRefusal } from '../service/siteEnvelope'
import { createBayMachine } from './bayMachine'

const sites = [
  {
    id: 3501,
    storeName: '滨江江南大道站',
    stationName: '1号位',
    deviceVersion: 'kestro-1.2.8',
    hardwareCode: 'KS3501',
  },
  { id: 3502, storeName: '钱江新城站', stationName: '2号位', deviceVersion: 'kestro-2.1.0', hardwareCode: 'KS3502' },
]

export function openBays(clock: Clock, publish: (topic: string, message: string | object) => void) {
  const bays = sites.map(site => {
    const setting = {
      status: BayOperation.open as BayOperation,
      selfService: 'on' as 'on' | 'off' | 'later',
      isOnline: true,
      isLocked: false,
      isUpgrading: false,
      isNear: true,
      isTurned: false,
    }
    // Messages of an offline bay are dropped, not queued, so nothing is caught up on when it comes
    // back online.
    const tell = (message: string | object) => {
      if (setting.isOnline) publish(`RX_POINT_CHANGE/${site.id}`, message)
    }
    return { ...site, setting, tell, machine: createBayMachine(clock, tell) }
  })

  function find(id: unknown) {
    // Comparing as text lets 3501 and '3501' find the same bay.
    const bay = bays.find(one => String(one.id) === String(id))
    if (!bay) throw new SiteRefusal('洗车位不存在，请重新扫码')
    return bay
  }
  return { bays, find }
}

export type Bays = ReturnType<typeof openBays>
export type Bay = Bays['bays'][number]

/**
 * Taking setting, machine and tell out leaves only plain site data to send. With 'later', self
 * service counts as enabled but businessHoursRange is false; with 'off' it is the other way round.
 */
export const stationOf = ({ setting, machine: _, tell: __, ...site }: Bay): SentBayStation => ({
  ...site,
  stationOperationStatus: setting.status,
  enableSelfHelpWash: String(setting.selfService !== 'off'),
  businessHoursRange: setting.selfService !== 'later',
  businessStartTimeSimple: 930,
  businessEndTimeSimple: '1800',
})

export function deviceOf({ setting, machine: { state } }: Bay): SentBayDevice {
  // Place 0 is a real step, so it is compared with undefined and not tested for truth. A missing
  // mode, place or step id gives '0'.
  const stepId = (place?: number) => String((place !== undefined && state.mode?.steps[place]?.id) || 0)
  return {
    workStatus: setting.isOnline ? state.work : ArmWork.unusable,
    otaUpgradeStatus: setting.isUpgrading ? '1' : '0',
    deviceLock: setting.isLocked ? '1' : '0',
    manualControl: state.isManual ? '1' : '0',
    stepStatus: stepId(state.step),
    customStep: stepId(state.next),
  }
}
