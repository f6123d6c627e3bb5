import { defineModel } from './storeFactory'

export const kestroModel = defineModel({ namespace: 'kestroModel', state: {} })
