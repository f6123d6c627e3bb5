import { defineModel } from './storeFactory'

export const factoryMakersModel = defineModel({ namespace: 'factoryMakersModel', state: {} })
