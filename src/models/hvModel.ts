import { defineModel } from './storeFactory'

export const hvModel = defineModel({ namespace: 'hvModel', state: {} })
