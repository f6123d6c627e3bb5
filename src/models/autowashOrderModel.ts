/*
 * Holds the station and the voice prompts of the machine that an order belongs to. Each effect
 * asks the service and hands its answer to a reducer, and reset drops both at once.
 */
import { succeeded } from '@/api/answer'
import { getMicroFactoryVoiceApi } from '@/api/machineInfo'
import { type StationOfMachine, stationLookup } from './machineStation'
import { newestOnly } from './newestOnly'
import { defineModel } from './storeFactory'

/** The machine of the order whose page is open. */
interface AutowashOrderState {
  factoryBasicInfo?: StationOfMachine
  /** Paths of the machine's voice prompts, by their code. */
  factoryAudioList: Record<string, string>
}

const state: AutowashOrderState = { factoryAudioList: {} }

const requestVoices = newestOnly()

export const autowashOrderModel = defineModel({
  namespace: 'autowashOrderModel',
  state,
  reducers: {
    updateMicroFactoryInfo: (state, { payload }: { payload: { factoryBasicInfo: StationOfMachine } }) => ({
      ...state,
      factoryBasicInfo: payload.factoryBasicInfo,
    }),
    // Replaces the whole list: [{ code: 'a', voicePath: '/x' }] becomes { a: '/x' }, and of two
    // entries with the same code the later one stays.
    updateFactoryAudioList: (state, { payload }: { payload: { list: { code: string; voicePath: string }[] } }) => ({
      ...state,
      factoryAudioList: Object.fromEntries(payload.list.map(({ code, voicePath }) => [code, voicePath])),
    }),
    // This is the constant above, not a parameter, so it has no station and no prompts.
    reset: () => state,
  },
  effects: {
    getMicroFactoryInfo: stationLookup('autowashOrderModel'),
    async getMicroFactoryAudioList({ payload }: { payload: { deviceNo: string } }, { call, put }) {
      // Taken before the wait and asked after it, so that an overtaken answer for another machine
      // isn't stored.
      const isNewest = requestVoices()
      const answer = await call(getMicroFactoryVoiceApi, payload)
      if (succeeded(answer) && answer.data && isNewest())
        put({ type: 'updateFactoryAudioList', payload: { list: answer.data } })
    },
  },
})
