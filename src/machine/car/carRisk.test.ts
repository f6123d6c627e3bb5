/*
 * Checks `riskOf` case by case: the age limit, the pickup names and what lifts each risk. A case
 * without `risk` expects undefined.
 */
import { expect, it } from 'vitest'
import { type CarRisk, riskOf } from './carRisk'

/**
 * Taken from the clock so that the cases stay at the limit: four years gives no risk, five gives
 * "old".
 */
const year = new Date().getFullYear()

it.each<{ is: string; more: Partial<CarRisk>; risk?: string }>([
  { is: 'a new car', more: { car: { carName: '大众 朗逸', carYear: year - 4 } } },
  { is: 'an old car', more: { car: { carName: '大众 朗逸', carYear: year - 5 } }, risk: 'old' },
  { is: 'an old car whose driver knows', more: { reminds: false, car: { carYear: 2001 } } },
  { is: 'a car without a year', more: { car: { carName: '大众 朗逸' } } },
  { is: 'an old pickup', more: { car: { carName: '长城 皮卡', carYear: 2001 } }, risk: 'pickup' },
  { is: 'a pickup that is allowed', more: { mayBePickup: true, car: { carName: '长城 皮卡' } } },
  { is: 'a pickup at a machine that takes it', more: { device: { boxNum: 1 }, car: { carName: '五菱 小卡' } } },
  { is: 'a car that nobody recognised', more: {} },
])('$is: $risk', ({ more, risk }) => {
  expect(riskOf({ reminds: true, mayBePickup: false, device: { boxNum: 2 }, ...more })).toBe(risk)
})
