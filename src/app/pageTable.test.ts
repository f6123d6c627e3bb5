/*
 * Checks the page table against the addresses that the app uses, and the rewriting of old
 * addresses with worked pairs.
 */
import { expect, it } from 'vitest'
import { pages } from '@/constants/pages'
import { pageTable, presentAddress } from './pageTable'

it('every page that the app opens by itself has a screen', () => {
  // An entry of pages is either an address function or a group of them, one level deep. Each is
  // called without arguments below, so it must cope with missing values.
  const opened = Object.values(pages).flatMap(entry => (typeof entry === 'function' ? [entry] : Object.values(entry)))
  const addresses = opened.map(address => presentAddress((address as () => string)()))
  const known = pageTable.map(([path]) => path)
  expect(addresses.filter(address => !known.includes(address))).toEqual([])
})

it.each([
  [
    '/subPackageAutowash/pages/index?factoryId=3401&source=third',
    '/subPackageAutowashTunelMicro/pages/index?factoryId=3401',
  ],
  [
    'pages/mail/productDetail/index?productCode=A%26B&from=1',
    '/subPackageMall/pages/mail/productDetail/index?productCode=A%26B&from=1',
  ],
  ['/?tabIndex=4', '/pages/index/index?tabIndex=4'],
  ['/pages/index/index?tabIndex=4', '/pages/index/index?tabIndex=4'],
])('%s opens %s', (named, opened) => {
  expect(presentAddress(named)).toBe(opened)
})
