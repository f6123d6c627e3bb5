/*
 * Works out how a wash service is presented: its name, picture, price unit and saving.
 */
import type { StationService } from '@/api/stations'
import { asset } from '@/constants/files'
import { enum_wash_model, enum_wash_sku } from '@/constants/products'

const names: Record<string, string> = {
  [enum_wash_model.MODEL_FAST]: '极速快洗',
  [enum_wash_model.MODEL_REGULAR]: '标准普洗',
  [enum_wash_model.MODEL_BETTER]: '水蜡精洗',
}

const pictures: Record<string, string> = {
  [enum_wash_sku.SKU_FAST]: 'fast_wash',
  [enum_wash_sku.SKU_REGULAR]: 'standard_wash',
  [enum_wash_sku.SKU_BETTER]: 'wax_wash',
}

/**
 * The service's own name comes first, then the one for its mode code, then a general name.
 */
export const nameOfService = ({ carWashMode, carWashModeCode }: StationService) =>
  carWashMode || names[carWashModeCode] || '智能洗车'

/**
 * Looked up by id, not by mode code. A missing or unlisted id gives default_wash.png.
 */
export const pictureOfService = ({ id }: StationService) =>
  asset(`/carwash/v4/factory/${pictures[id ?? ''] ?? 'default_wash'}.png`)

export const isPerMinute = ({ id }: StationService) => id === enum_wash_sku.SKU_A0SELF

/** In yuan. */
export const savingOf = ({ factoryPrice = 0, remainPrice = factoryPrice }: StationService) =>
  Math.max(0, factoryPrice - remainPrice)
