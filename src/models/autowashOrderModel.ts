import { defineModel } from './storeFactory'

export const autowashOrderModel = defineModel({ namespace: 'autowashOrderModel', state: {} })
