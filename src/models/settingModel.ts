/*
 * Keeps two switches both in the store and in the phone's storage, where they are the texts 'true'
 * and 'false'. Both are off until `readStored` is dispatched; each update writes to storage before
 * it returns the new state.
 */
import { getStorage, setStorage } from '@/platform/storage'
import { defineModel } from './storeFactory'

export const settingModel = defineModel({
  namespace: 'settingModel',
  state: { adSetting: false, contentSetting: false },
  reducers: {
    // Any other value, or none at all, counts as off.
    readStored: () => ({
      adSetting: getStorage('Q_CWMini_AdStatus') === 'true',
      contentSetting: getStorage('Q_CWMini_ContentStatus') === 'true',
    }),
    updateAdSetting(state, { payload: { adSetting } }: { payload: { adSetting: boolean } }) {
      setStorage('Q_CWMini_AdStatus', String(adSetting))
      return { ...state, adSetting }
    },
    updateContentSetting(state, { payload: { contentSetting } }: { payload: { contentSetting: boolean } }) {
      setStorage('Q_CWMini_ContentStatus', String(contentSetting))
      return { ...state, contentSetting }
    },
  },
})
