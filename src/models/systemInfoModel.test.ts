import { expect, test, vi } from 'vitest'
import { getSysConfigApi } from '@/api/system'
import { settings } from '@/constants/settings'
import { modelRegistry } from './modelRegistry'
import { createApp } from './storeFactory'

vi.mock('@/api/system')

test.each([
  ['a number that the service leaves out', [{ sysCode: 'customer_telephone', sysContent: '95100' }], '95100'],
  ['both numbers when it names none', [], settings.officialPhone],
])('the built-in numbers stay: %s', async (_, data, officialPhone) => {
  vi.mocked(getSysConfigApi).mockResolvedValue({ code: 200, data })
  const { dispatch, getStore } = createApp({ models: modelRegistry })
  await dispatch({ type: 'systemInfoModel/getCustomerConfig' })
  expect(getStore().getState().systemInfoModel.customerConfig).toEqual({
    officialPhone,
    safePhone: settings.safePhone,
  })
})
