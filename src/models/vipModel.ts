import { defineModel } from './storeFactory'

export const vipModel = defineModel({ namespace: 'vipModel', state: {} })
