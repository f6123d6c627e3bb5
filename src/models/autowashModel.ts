import { defineModel } from './storeFactory'

export const autowashModel = defineModel({ namespace: 'autowashModel', state: {} })
