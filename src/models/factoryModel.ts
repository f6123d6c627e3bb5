import { defineModel } from './storeFactory'

export const factoryModel = defineModel({ namespace: 'factoryModel', state: {} })
