import { THIRD_SOURCE_VALUE } from '@/constants/payment'
import { defineModel } from './storeFactory'

const { STORAGE_KEY, WEB_UUID } = THIRD_SOURCE_VALUE

/** The partner whose app sent the driver here. No partner does that yet. */
export const thirdInfo = defineModel({ namespace: 'thirdInfo', state: { [STORAGE_KEY]: '', [WEB_UUID]: '' } })
