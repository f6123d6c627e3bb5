import type { MachineStation, WashModeItem } from '@/api/machineInfo'

type Sold = Pick<WashModeItem, 'id' | 'washSetDefaultTime'>

/** Asks for the rights that may pay a wash of this car; the plate is empty when none was read. */
export const rightsQuery = ({ factoryDevice }: Pick<MachineStation, 'factoryDevice'>, mode: Sold, plate: string) => ({
  deviceNo: factoryDevice.deviceNo,
  skuId: mode.id,
  count: mode.washSetDefaultTime || undefined,
  autoBrand: plate,
})
