/*
 * Words a comma-separated list of mode codes as a restriction; an unknown code, or as many codes
 * as there are names, gives an empty text.
 */
import { enum_wash_model } from '@/constants/products'

const { MODEL_FAST, MODEL_REGULAR, MODEL_BETTER } = enum_wash_model
const names: Record<string, string> = {
  [MODEL_FAST]: '【极速快洗】',
  [MODEL_REGULAR]: '【标准普洗】',
  [MODEL_BETTER]: '【水蜡精洗】',
}

export function getServiceName(codes: string) {
  const modes = codes.split(',').map(code => names[code])
  return modes.length < Object.keys(names).length && modes.every(Boolean) ? `限${modes.join('')}模式使用` : ''
}
