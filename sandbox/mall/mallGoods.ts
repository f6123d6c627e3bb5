/*
 * Registers the mall's goods with the product stock, each with a callback that runs when an order
 * for it is delivered. A right hands out places and shows them on the order, while a coupon
 * package is also registered under its code and issues its coupons to the buyer. The desk panel
 * edits the stocked products themselves, so a change made there counts for the next listing and
 * price check.
 */
import { enum_product_type, enum_shelf } from '../../src/constants/mall'
import { issue } from '../coupons/sampleCoupons'
import type { Ticket } from '../coupons/ticket'
import type { Desk } from '../desk/desk'
import { known } from '../desk/input'
import { dateText } from '../service/dates'
import { packages, rights } from './mallShelves'
import type { Packages } from './packages'
import type { Products } from './products'
import { type RightCalls, showPlaces } from './showPlaces'

const { equity, exchange } = enum_product_type
const MERCHANTS = 5

interface Parts {
  products: Products
  packages: Packages
  couponsOf: (userId: number) => Ticket[]
  ownedRights: RightCalls
}

export function addMallGoods(desk: Desk, parts: Parts) {
  for (const right of rights)
    parts.products.add({ ...right, productType: equity, platformType: enum_shelf.rights }, (order, count) => {
      // The number before the dash is the kind, so '5-XIXI' gives 5.
      const kind = Number(right.productCode.split('-')[0])
      const terms = {
        kind,
        days: Number(right.extend1),
        places: kind === MERCHANTS ? 2 : 1,
        plate: order.command.extend5,
      }
      // There is one call for each unit bought, and flat merges the results into one list.
      const places = Array.from({ length: count }, () => parts.ownedRights.give(order.userId, terms)).flat()
      showPlaces(order, places, parts.ownedRights)
      order.delivered.equitiesChangeRecords = { equitiesId: kind }
    })
  // The coupons are split off so that they don't end up in the product record that the app
  // receives.
  for (const { coupons, ...product } of packages()) {
    parts.packages.add(product.productCode, coupons)
    parts.products.add(
      { ...product, productType: exchange },
      ({ userId }, count) => {
        // Each round issues the coupons anew, so two packs of three push six tickets.
        for (let left = count; left > 0; left--) parts.couponsOf(userId).push(...coupons.map(issue))
      },
      coupons.map(({ ticketName = '' }) => ticketName),
    )
  }

  const change = (skuId: string, values: object) =>
    void Object.assign(known(parts.products.find(skuId), skuId).product, values)
  desk.addPanel('mall', {
    title: '省心购',
    // The fresh packages only supply their skuIds here. The values come from the stock, where the
    // desk's changes are.
    state: () =>
      [...rights, ...packages()].map(({ skuId }) => {
        const { productCode, productName, cash, point, status, limitEndTime } =
          parts.products.find(skuId)?.product ?? {}
        return { skuId, productCode, productName, cash, point, 状态: status ? '上架' : '下架', limitEndTime }
      }),
    switches: {
      offer: {
        label: '让特惠按时结束',
        fields: { skuId: '9101', seconds: 20 },
        run: ({ skuId, seconds }) => change(skuId, { limitEndTime: dateText(Date.now() + Number(seconds) * 1000) }),
      },
      price: {
        label: '改价',
        fields: { skuId: '9101', cash: 59.9 },
        run: ({ skuId, cash }) => change(skuId, { cash: Number(cash) }),
      },
      status: {
        label: '上架或下架',
        fields: { skuId: '9101', status: { 0: '下架', 1: '上架' } },
        run: ({ skuId, status }) => change(skuId, { status: Number(status) }),
      },
    },
  })
}
