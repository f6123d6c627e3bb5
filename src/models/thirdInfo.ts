import { THIRD_SOURCE_VALUE } from '@/constants/payment'
import { defineModel } from './storeFactory'

const { STORAGE_KEY, WEB_UUID } = THIRD_SOURCE_VALUE

/** The partner that the driver came from; no partner sends drivers to this app yet. */
export const thirdInfo = defineModel({ namespace: 'thirdInfo', state: { [STORAGE_KEY]: '', [WEB_UUID]: '' } })
