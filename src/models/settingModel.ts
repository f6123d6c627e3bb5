import { defineModel } from './storeFactory'

export const settingModel = defineModel({ namespace: 'settingModel', state: {} })
