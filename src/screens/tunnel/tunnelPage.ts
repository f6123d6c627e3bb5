import type { WashPage } from '@/machine/car/unsupportedCars'
import type { StationOfMachine } from '@/models/machineStation'

/** Where the notices of unfit cars lead back to; who leaves from there gets to the exit gate. */
export const tunnelPage = ({ factoryDevice, deviceWithTypeVO }: StationOfMachine): WashPage => ({
  machineType: 'tunnel',
  urlParams: { factoryId: factoryDevice.deviceNo, id: deviceWithTypeVO?.id, isMicro: 1 },
})
