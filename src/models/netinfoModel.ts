import type { NetworkState } from '@/platform/network'
import { defineModel } from './storeFactory'

interface NetinfoState extends NetworkState {
  /** Whether the phone was online when the main page started; undefined after the first change. */
  online?: boolean
}

export const netinfoModel = defineModel({
  namespace: 'netinfoModel',
  state: { type: 'other', isConnected: true, isInternetReachable: true, online: false } as NetinfoState,
  reducers: {
    updateNetinfoState: (_state, { payload }: { payload: NetinfoState }) => ({ ...payload }),
  },
})
