/*
 * Checks 200 generated ids for the version 4 layout, its variant digit included, and for repeats.
 */
import { expect, test } from 'vitest'
import { generateUuidV4 } from './uuid'

test('every phone gets a version 4 UUID of its own', () => {
  const ids = Array.from({ length: 200 }, generateUuidV4)
  for (const id of ids) expect(id).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/)
  expect(new Set(ids).size).toBe(200)
})
