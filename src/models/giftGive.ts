import { defineModel } from './storeFactory'

export const giftGive = defineModel({ namespace: 'giftGive', state: {} })
