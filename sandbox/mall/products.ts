/*
 * Keeps the mall's stock in one array and answers the app's product list and details from it.
 * Other code adds products, each with its delivery callback, and finds them by skuId or code. The
 * finders return the stored object and not a copy, so what the desk changes on it shows in later
 * answers and order checks.
 */
import type { Hono } from 'hono'
import type { SentPointProduct } from '../../src/api/mall'
import { enum_product_status, enum_product_type } from '../../src/constants/mall'
import { chinaTime } from '../../src/utils/dates'
import { answer } from '../service/envelope'
import type { PointOrder } from './pointOrders'

export interface Product extends SentPointProduct {
  productCode: string
  productName: string
  pictureUrl: string
  cash: number
  point: number
  limitEndTime?: string
}

/**
 * These are the fields that add has no value for. It takes the id from skuId and the other basics
 * from blank.
 */
type NewProduct = Partial<Product> & Pick<Product, 'productCode' | 'skuId' | 'productName' | 'pictureUrl'>

type Deliver = (order: PointOrder, count: number) => void

interface Stock {
  product: Product
  deliver: Deliver
  /** The names of the pieces in a package; otherwise the product's own name. */
  contents: string[]
}

const blank = {
  productType: enum_product_type.exchange,
  status: enum_product_status.on,
  cash: 0,
  point: 0,
  price: 0,
}

/**
 * The countdown is in milliseconds and goes on a copy, so the stored product never holds an
 * outdated one. After the end time it stays at 0.
 */
const asOfNow = (product: Product): Product =>
  product.limitEndTime
    ? { ...product, countdownTime: Math.max(0, chinaTime(product.limitEndTime) - Date.now()) }
    : product

export function addProducts(app: Hono) {
  const stock: Stock[] = []
  // The goods data has numbers as skuIds, while the desk's fields hold text such as '9101', hence
  // the comparison as text.
  const find = (skuId: unknown) => stock.find(({ product }) => String(product.skuId) === String(skuId))

  app.get('/point/pointProduct/list', context => {
    // The platform type must match exactly, whereas tenantId narrows the list only if it is given.
    const { platformType = '', tenantId } = context.req.query()
    const onShelf = stock
      .map(({ product }) => asOfNow(product))
      .filter(product => String(product.platformType ?? '') === platformType)
      .filter(product => !tenantId || String(product.tenantId) === tenantId)
    return answer(context, onShelf)
  })

  app.get('/point/pointProduct/getInfo', context => {
    const found = stock.find(({ product }) => product.productCode === context.req.query('productCode'))
    return answer(context, found ? asOfNow(found.product) : null)
  })

  return {
    find,
    findByCode: (code: string) => stock.find(({ product }) => product.productCode === code)?.product,
    /** Without a platform type, the product is a package of coupons. */
    add: (product: NewProduct, deliver: Deliver = () => {}, contents = [product.productName]) =>
      void stock.push({ product: { id: product.skuId, ...blank, ...product }, deliver, contents }),
  }
}

export type Products = ReturnType<typeof addProducts>
