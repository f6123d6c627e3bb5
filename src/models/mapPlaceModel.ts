import { defineModel } from './storeFactory'

export const mapPlaceModel = defineModel({ namespace: 'mapPlaceModel', state: {} })
