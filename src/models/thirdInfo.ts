import { defineModel } from './storeFactory'

export const thirdInfo = defineModel({ namespace: 'thirdInfo', state: {} })
