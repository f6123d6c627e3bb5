/*
 * Loads a station's introduction and derives from it the two texts that recommend the station. The
 * effect stores only the newest successful answer, and the reducer sets the station and its texts
 * together, so they can't belong to different stations.
 */
import { succeeded } from '@/api/answer'
import { getFactoryIntroduceApi, type StationIntroduction } from '@/api/stations'
import type { IFactoryDescItem } from '@/constants/stationRecords'
import { newestOnly } from './newestOnly'
import { defineModel } from './storeFactory'

/** The two short texts that recommend a station. */
interface StationTags {
  defaultText1: string
  defaultText2: string
}

interface FactoryState {
  /** The station whose card was opened last. */
  factoryItem?: StationIntroduction
  factoryDescItem: IFactoryDescItem & StationTags
}

const UNLIMITED = 2
const unlimitedParking: StationTags = { defaultText1: '不限时长', defaultText2: '文明排队' }
const freeHalfHour: StationTags = { defaultText1: '半小时免费停车', defaultText2: '出入无忧' }

export function describeStation(description: StationIntroduction['appFactoryDescVO']): FactoryState['factoryDescItem'] {
  // No description at all means unlimited parking, while a description without a location type
  // gets the texts for the free half hour.
  if (!description) return unlimitedParking
  const usual = description.locationType === UNLIMITED ? unlimitedParking : freeHalfHour
  // An empty text must not be split: that would give one empty part, which would take the place of
  // the usual first text.
  const own = description.outerDescText ? description.outerDescText.split('+') : []
  // Filled by position and only where a part is missing. '地下车库' is one part, so the second text is
  // the usual one; of 'a+b+c' only a and b are used.
  const [defaultText1 = usual.defaultText1, defaultText2 = usual.defaultText2] = own
  return { ...description, defaultText1, defaultText2 }
}

const state: FactoryState = { factoryDescItem: unlimitedParking }
const request = newestOnly()

export const factoryModel = defineModel({
  namespace: 'factoryModel',
  state,
  reducers: {
    updateFactoryIntroduce: (
      _state,
      { payload: { factoryObject } }: { payload: { factoryObject: StationIntroduction } },
    ) => ({ factoryItem: factoryObject, factoryDescItem: describeStation(factoryObject.appFactoryDescVO) }),
  },
  effects: {
    async getFactoryIntroduce({ payload }: { payload: Parameters<typeof getFactoryIntroduceApi>[0] }, { call, put }) {
      const isNewest = request()
      const answer = await call(getFactoryIntroduceApi, payload)
      if (succeeded(answer) && answer.data && isNewest())
        put({ type: 'updateFactoryIntroduce', payload: { factoryObject: answer.data } })
    },
  },
})
