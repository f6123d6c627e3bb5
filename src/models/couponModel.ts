import { defineModel } from './storeFactory'

export const couponModel = defineModel({ namespace: 'couponModel', state: {} })
