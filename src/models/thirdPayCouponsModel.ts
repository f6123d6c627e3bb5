/*
 * Defines a model with an empty state and without reducers or effects.
 */
import { defineModel } from './storeFactory'

export const thirdPayCouponsModel = defineModel({ namespace: 'thirdPayCouponsModel', state: {} })
