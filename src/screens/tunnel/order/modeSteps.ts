/*
 * Lists the steps that a wash mode shows under its card, looked up by the mode's code.
 */
import { enum_wash_model } from '@/constants/products'

interface ModeStep {
  name: string
  picture: 1 | 2 | 3 | 4 | 5
  /** The mode does more of this than the basic one. */
  up?: boolean
}

/**
 * `picture` becomes part of the icon's file name in ModeCards.tsx: 5 leads to
 * `wash_iconActive_5.png`.
 */
const steps: Partial<Record<string, ModeStep[]>> = {
  [enum_wash_model.MODEL_FAST]: [
    { name: '预洗', picture: 1 },
    { name: '刷洗', picture: 2 },
    { name: '风干', picture: 5 },
  ],
  [enum_wash_model.MODEL_REGULAR]: [
    { name: '预洗', picture: 1 },
    { name: '2次刷洗', picture: 2, up: true },
    { name: '喷淋', picture: 3 },
    { name: '风干', picture: 5 },
  ],
  [enum_wash_model.MODEL_BETTER]: [
    { name: '预洗', picture: 1 },
    { name: '多刷洗', picture: 2, up: true },
    { name: '喷淋', picture: 3 },
    { name: '水蜡', picture: 4, up: true },
    { name: '高风干', picture: 5, up: true },
  ],
}

/**
 * A code without an entry gives an empty list, so callers needn't check for undefined.
 */
export const modeSteps = (modeCode = '') => steps[modeCode] ?? []
