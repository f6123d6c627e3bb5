import { get } from './endpoint'
import { asSent, list, reading, record, type Sent, text } from './readers'
import type { Id } from './records'

const vehicle = record({ id: asSent<Id>, autoNo: text, brandName: text, autoSeriesName: text })
type SentVehicle = Sent<typeof vehicle>
export type Vehicle = ReturnType<typeof vehicle>

export const getCarListApi = reading(get<{ userId: Id }, SentVehicle[] | null>('/user/userAuto/get'), list(vehicle))
