/*
 * Keeps the phone numbers for customers, which start as the built-in settings. The effect asks the
 * service for its list, finds the field for each code and hands both numbers to the reducer
 * together.
 */
import { getSysConfigApi } from '@/api/system'
import { settings } from '@/constants/settings'
import { defineModel } from './storeFactory'

const { officialPhone, safePhone } = settings
const fieldOf: Record<string, 'officialPhone' | 'safePhone'> = {
  customer_telephone: 'officialPhone',
  security_line: 'safePhone',
}

export const systemInfoModel = defineModel({
  namespace: 'systemInfoModel',
  state: { customerConfig: { officialPhone, safePhone } },
  reducers: {
    updateCustomerConfig: (_state, { payload }: { payload: { officialPhone: string; safePhone: string } }) => ({
      customerConfig: payload,
    }),
  },
  effects: {
    async getCustomerConfig(_action, { call, put }) {
      const { data } = await call(getSysConfigApi, { sysType: 'customer', serviceName: 'docking' })
      if (!data?.length) return
      // A fresh copy of the built-in numbers, not of the state: a number that a later answer
      // leaves out goes back to the built-in one.
      const customerConfig = { officialPhone, safePhone }
      for (const { sysCode, sysContent } of data) {
        const field = fieldOf[sysCode]
        if (field && sysContent) customerConfig[field] = sysContent
      }
      put({ type: 'updateCustomerConfig', payload: customerConfig })
    },
  },
})
