/*
 * Checks the two decisions of the gate: which closure a station gets, and what the foot button
 * offers for a device state. The cases fix the precedence of the rules as well as their results,
 * for example that closed hours are told before maintenance.
 */
import { expect, it } from 'vitest'
import type { IBayDevice, IBayStation } from '@/api/bay'
import { bayClosure, gateButton } from './gateView'

/**
 * By default a bay with self-service on and inside its hours, so each case names only what
 * differs.
 */
const station = (parts: Partial<IBayStation> = {}) =>
  ({ stationOperationStatus: '2', enableSelfHelpWash: true, businessHoursRange: true, ...parts }) as IBayStation

it.each<{ of: string; parts: Partial<IBayStation>; title?: string }>([
  { of: 'an open bay', parts: {}, title: undefined },
  { of: 'maintenance', parts: { stationOperationStatus: '3' }, title: '站点维护中' },
  {
    of: 'the hours before maintenance',
    parts: { stationOperationStatus: '3', businessHoursRange: false },
    title: '非可用时段',
  },
  {
    of: 'no hours where self-service is off',
    parts: { enableSelfHelpWash: false, businessHoursRange: false },
    title: undefined,
  },
])('tells $of', ({ parts, title }) => expect(bayClosure(station(parts))?.title).toBe(title))

it('names the hours', () => {
  const hours = { businessHoursRange: false, businessStartTimeSimple: '09:30', businessEndTimeSimple: '18:00' }
  expect(bayClosure(station(hours))?.text).toMatch(/^09:30-18:00才能/)
})

// Act and note are compared together, so a button that lost its act must also give the expected
// reason. Work status '1' normally leads to goOn, but loses it during an upgrade.
it.each<{ device?: IBayDevice; act?: string; note?: string }>([
  { device: undefined, act: undefined },
  { device: { workStatus: '1' }, act: 'goOn' },
  { device: { workStatus: '4' }, act: 'goOn' },
  { device: { workStatus: '2' }, act: undefined, note: '设备服务中，请等待' },
  { device: { workStatus: '1', otaUpgradeStatus: true }, act: undefined, note: '系统升级中，请等待3～5分钟' },
  { device: { workStatus: '0' }, act: 'call', note: '设备网络不佳，请等待或联系客服' },
  { device: { workStatus: '3' }, act: 'reset', note: '请先恢复设备到初始位置' },
])('a bay that is $device lets the driver $act', ({ device, act, note }) => {
  // No reset is running here, so a stopped arm is expected to offer one.
  const button = gateButton(station(), device, false)
  expect([button?.act, button?.note]).toEqual([act, note])
})
