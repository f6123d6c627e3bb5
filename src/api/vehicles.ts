import { get } from './endpoint'
import type { Id } from './records'

export interface Vehicle {
  id: Id
  autoNo: string
  brandName?: string
  autoSeriesName?: string
}

export const getCarListApi = get<{ userId: Id }, Vehicle[] | null>('/user/userAuto/get')
