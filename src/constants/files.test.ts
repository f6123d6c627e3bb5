/*
 * Checks that paths get the right host with a single slash between, and that whole addresses stay
 * unchanged.
 */
import { expect, it } from 'vitest'
import { asset, uploaded } from './files'
import { settings } from './settings'

it.each([
  ['/mall/wash.png', 'https://static.example.com/mall/wash.png'],
  ['mall/wash.png', 'https://static.example.com/mall/wash.png'],
  ['http://cdn.example.com/wash.png', 'http://cdn.example.com/wash.png'],
])('%s stands at %s', (named, address) => {
  // Takes effect after the import because the host is read at each call.
  settings.assetOrigin = 'https://static.example.com'
  expect(asset(named)).toBe(address)
})

it('what people have uploaded has a host of its own', () => {
  settings.imageOrigin = 'https://pictures.example.com'
  expect(uploaded('Uploads_front/car.png')).toBe('https://pictures.example.com/Uploads_front/car.png')
})
