/*
 * Turns a wash mode into the texts, percentages and badge that its card shows.
 */
import { enum_micro_pay } from '@/constants/payment'
import { enum_wash_model } from '@/constants/products'
import { offerPrice } from '@/machine/order/machineOrder'
import type { WashMode } from '@/models/washMode'
import { priceText } from '@/utils/money'

const MOST = 5

/**
 * A score of 4 gives 80, a missing one 0, and anything above 5 counts as 5.
 */
const percent = (score?: number) => (Math.min(score || 0, MOST) / MOST) * 100

/**
 * The way of payment outranks the mode, so an offer on MODEL_BETTER is marked 'offer', not 'hot'.
 */
function badgeOf({ payType, carWashModeCode }: WashMode): 'smooth' | 'offer' | 'hot' | undefined {
  if (payType === enum_micro_pay.ACTIVITY_SMOOTH) return 'smooth'
  if (payType === enum_micro_pay.ACTIVITY_OFFER) return 'offer'
  return carWashModeCode === enum_wash_model.MODEL_BETTER ? 'hot' : undefined
}

export function modeView(mode: WashMode) {
  const price = offerPrice(mode)
  // Without a `factoryPrice` both prices are equal and no full price is shown.
  const full = mode.factoryPrice ?? price
  return {
    name: mode.carWashMode,
    minutes: mode.carWashTime,
    price: priceText(price),
    fullPrice: full > price ? priceText(full) : undefined,
    clean: percent(mode.carWashModeCleanScore),
    dry: percent(mode.carWashModeDryScore),
    badge: badgeOf(mode),
  }
}

export type ModeView = ReturnType<typeof modeView>
