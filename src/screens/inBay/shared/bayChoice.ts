import { getStorage, setStorage } from '@/platform/storage'

export interface BayChoice {
  carNo: string
  /** Empty at bays that don't ask for it. */
  carType: string
  minutes: number
}

const CHOICE = 'Q_CWApp_BayChoice'
const CAR = 'Q_CAR_INFO'

/** Stored, so that the page that confirms the order still has the choice after a reload. */
export const keepChoice = (deviceNo: string, choice: BayChoice) => setStorage(CHOICE, { deviceNo, ...choice })

export function choiceAt(deviceNo: string): BayChoice | undefined {
  const choice = getStorage<BayChoice & { deviceNo: string }>(CHOICE)
  return choice?.deviceNo === deviceNo ? choice : undefined
}

interface Car {
  carCard: string
  carType: string
}

export const knownCar = () => getStorage<Car>(CAR)
export const rememberCar = (car: Car) => setStorage(CAR, car)
