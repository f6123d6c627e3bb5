import { expect, it } from 'vitest'
import { readLaneEvent } from './laneEvents'

const data = (key: string, value: unknown) => ({ type: 'data', key, value })

it.each([
  { sent: data('carSite', '6'), event: { lane: { carSite: 6 } } },
  { sent: data('adaptiveStatus', 2), event: { lane: { adaptiveStatus: '2' } } },
  { sent: data('semiAutomaticStatus', 2), event: { lane: { semiAutomaticSwitch: '2' } } },
  { sent: data('oilCardStatus', '0'), event: { isCardDone: false } },
  { sent: data('progress', '6'), event: { progress: 6 } },
  {
    sent: data('realtimeOilData', '{"realtimeAmount":"900","realtimeQuantity":1200}'),
    event: { pump: { realtimeAmount: 9, realtimeQuantity: 1.2 } },
  },
  { sent: { type: 'msg', code: 0 }, event: { message: { code: '0', msg: '', userDetailMsg: '' } } },
  { sent: data('temperature', 21), event: {} },
  { sent: data('constructor', { lane: 1 }), event: {} },
  { sent: 1, event: {} },
])('a lane that sends $sent tells of $event', ({ sent, event }) =>
  expect(readLaneEvent(JSON.stringify(sent))).toEqual(event),
)
