/*
 * Checks reading a service's record through its binding, and finding the name of a code.
 */
import { expect, test } from 'vitest'
import { enum_work_status } from '@/constants/station'
import { myFactoryKeys } from '@/constants/stationRecords'
import { nameOf, readRecord } from './records'

test('a record takes the keys it names; what is missing stays absent', () => {
  const source = { id: 7, name: '西湖站', f_factory_traffic: 0, f_remind_status: undefined, image: null, extra: 1 }
  const station = readRecord(myFactoryKeys, source)
  // toStrictEqual, because toEqual would also accept a key that holds undefined. 0 counts as a
  // value, while null and undefined leave the field out.
  expect(station).toStrictEqual({ factoryId: 7, factoryName: '西湖站', factoryTraffic: 0 })
})

test('a code leads back to its name', () => {
  expect(nameOf(enum_work_status, 21)).toBe('frost')
  expect(nameOf(enum_work_status, 99)).toBeUndefined()
})
