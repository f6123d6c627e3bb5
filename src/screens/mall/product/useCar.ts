/*
 * Finds out whether the product needs a car and which car is chosen. The choice lives in
 * couponModel, so a car set elsewhere in the app shows up here too.
 */
import { dataOf, listOf } from '@/api/answer'
import type { IPointProduct } from '@/api/mall'
import type { Id } from '@/api/records'
import { featchCarJudge } from '@/api/rights'
import { getCarListApi } from '@/api/vehicles'
import { rightOf } from '@/components/rights/rightMap'
import { enum_product_type } from '@/constants/mall'
import { useLoad } from '@/loading/useLoad'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'

/** The driver's first car, until the driver chooses another one. */
export function useCar({ productType, productCode }: IPointProduct, userId: Id | undefined) {
  const car = useSelector(({ couponModel }) => couponModel.carBindNo)
  const isRight = productType === enum_product_type.equity
  const equitiesId = rightOf(productCode)
  // Answers false without looking for cars if the service says none is needed. Otherwise the first
  // listed car is stored before the answer is true, and left() keeps a load that was left from
  // overwriting the store.
  const check = useLoad(isRight && userId ? `${userId} ${equitiesId}` : undefined, async left => {
    if (!userId || !(await dataOf(featchCarJudge({ equitiesId })))) return false
    const [first] = await listOf(getCarListApi({ userId }))
    if (!left()) getDispatch()({ type: 'couponModel/setCarBindNo', payload: first })
    return true
  })
  // isNeeded stays undefined until the check has answered, which nextStep turns into waiting.
  return {
    car: check.data ? car : undefined,
    isNeeded: isRight ? check.data : false,
    failed: check.failed,
    reload: check.reload,
  }
}

export type Car = ReturnType<typeof useCar>
