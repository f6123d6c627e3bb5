/*
 * Pins both coordinate shifts and the distance formula to fixed values.
 */
import { expect, test } from 'vitest'
import { GPS, getFlatternDistance } from './gps'

test('a satellite position moves to where the maps of China draw it', () => {
  const { latitude, longitude } = GPS.gcj_encrypt('39.915', '116.404')
  expect(latitude).toBeCloseTo(39.916404, 6)
  expect(longitude).toBeCloseTo(116.410244, 6)
  // Longitude 2.35 lies outside the box of outOfChina, so the position comes back unshifted.
  expect(GPS.gcj_encrypt(48.85, 2.35)).toEqual({ latitude: 48.85, longitude: 2.35 })
})

test('the Baidu map has a system of its own', () => {
  const { bd_lat, bd_lng } = GPS.gaoDeToBaidu(30.245853, 120.209947)
  expect(bd_lat).toBeCloseTo(30.25185, 5)
  expect(bd_lng).toBeCloseTo(120.21645, 5)
})

test('distances are in metres, and none lies between a point and itself', () => {
  expect(getFlatternDistance(30.245853, 120.209947, '30.255853', '120.209947')).toBeCloseTo(1108.6, 1)
  // Needs the early return for equal points: the formula itself would divide 0 by 0.
  expect(getFlatternDistance(30.245853, 120.209947, '30.245853', '120.209947')).toBe(0)
  // Missing coordinates parse to NaN, which passes through the whole formula.
  expect(getFlatternDistance(undefined, undefined, 30.245853, 120.209947)).toBeNaN()
})
