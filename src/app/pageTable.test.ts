import { expect, it } from 'vitest'
import { pages } from '@/constants/pages'
import { pageTable } from './pageTable'

it('every page that the app opens by itself has a screen', () => {
  const opened = Object.values(pages).flatMap(entry => (typeof entry === 'function' ? [entry] : Object.values(entry)))
  const addresses = opened.map(address => (address as () => string)())
  const known = pageTable.map(([path]) => path)
  expect(addresses.filter(address => !known.includes(address))).toEqual([])
})
