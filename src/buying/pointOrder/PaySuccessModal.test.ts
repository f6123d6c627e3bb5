/*
 * Checks that `placeOf` picks the page by product type and takes the map's `smoothId` from the
 * code.
 */
import { expect, it } from 'vitest'
import { placeOf } from './PaySuccessModal'

// '3-PLATE-A' gives smoothId 3, while type 10 ignores a similar code.
it.each([
  [{ productType: 9, productCode: '3-PLATE-A' }, '/pages/homepage/mapNav?washSmooth=true&smoothId=3'],
  [{ productType: 9, productCode: '12' }, '/pages/homepage/mapNav?washSmooth=true&smoothId=12'],
  [{ productType: 10, productCode: '3-PLATE' }, '/subPackageAccount/pages/mycoupons'],
])('leads to what was bought: %o', (product, address) => {
  expect(placeOf(product)).toBe(address)
})
