import { defineModel } from './storeFactory'

export const thirdUserModel = defineModel({ namespace: 'thirdUserModel', state: {} })
