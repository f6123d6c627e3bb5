/*
 * A model with an empty state that answers no action.
 */
import { defineModel } from './storeFactory'

export const orderModel = defineModel({ namespace: 'orderModel', state: {} })
