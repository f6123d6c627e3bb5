import { defineModel } from './storeFactory'

export const stationVideoModel = defineModel({ namespace: 'stationVideoModel', state: {} })
