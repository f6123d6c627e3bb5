/*
 * Checks that the numbers of the service replace the built-in ones singly, so one that is missing
 * in the answer keeps its built-in value.
 */
import { expect, test } from 'vitest'
import { settings } from '@/constants/settings'
import { answerCalls } from '../../tests/support/answers'
import { modelRegistry } from './modelRegistry'
import { createApp } from './storeFactory'

test.each([
  ['a number that the service leaves out', [{ sysCode: 'customer_telephone', sysContent: '95100' }], '95100'],
  ['both numbers when it names none', [], settings.officialPhone],
])('the built-in numbers stay: %s', async (_, data, officialPhone) => {
  answerCalls({ getlist: { code: 200, data } })
  const { dispatch, getStore } = createApp({ models: modelRegistry })
  await dispatch({ type: 'systemInfoModel/getCustomerConfig' })
  // With the empty list the effect returns before its put, so this is still the start state.
  expect(getStore().getState().systemInfoModel.customerConfig).toEqual({
    officialPhone,
    safePhone: settings.safePhone,
  })
})
