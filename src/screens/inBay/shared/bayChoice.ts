import { getStorage, setStorage } from '@/platform/storage'

/** What a driver has chosen at a bay before the order is confirmed. */
export interface BayChoice {
  carNo: string
  /** Empty where nobody asked for it. */
  carType: string
  minutes: number
}

const CHOICE = 'Q_CWApp_BayChoice'
const CAR = 'Q_CAR_INFO'

/** For the page that confirms the order, also when that is loaded anew. */
export const keepChoice = (deviceNo: string, choice: BayChoice) => setStorage(CHOICE, { deviceNo, ...choice })

export function choiceAt(deviceNo: string): BayChoice | undefined {
  const choice = getStorage<BayChoice & { deviceNo: string }>(CHOICE)
  return choice?.deviceNo === deviceNo ? choice : undefined
}

interface Car {
  carCard: string
  carType: string
}

/** The car that the driver came with last time. */
export const knownCar = () => getStorage<Car>(CAR)
export const rememberCar = (car: Car) => setStorage(CAR, car)
