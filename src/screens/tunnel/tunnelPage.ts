import type { WashPage } from '@/machine/car/unsupportedCars'
import type { StationOfMachine } from '@/models/machineStation'

/** The page of unfit cars leads back to this address, or to the exit gate. */
export const tunnelPage = ({ factoryDevice, deviceWithTypeVO }: StationOfMachine): WashPage => ({
  machineType: 'tunnel',
  urlParams: { factoryId: factoryDevice.deviceNo, id: deviceWithTypeVO?.id, isMicro: 1 },
})
