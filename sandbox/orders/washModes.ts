/*
 * Supplies the fixed catalogue of whole-wash modes, the test for which machine kinds sell them,
 * and two timings used for orders at such machines. Lookups and listings both read the same
 * catalogue array, so a change to an entry shows up everywhere at once.
 */
import type { SentWashMode } from '../../src/api/machineInfo'
import { enum_wash_model, enum_wash_sku } from '../../src/constants/products'
import type { Machine } from '../machines/machines'

const { MODEL_BETTER, MODEL_REGULAR, MODEL_FAST } = enum_wash_model

/**
 * Prices and times are numbers in some entries and strings in others, so convert them before
 * calculating.
 */
const catalogue: SentWashMode[] = [
  {
    id: Number(enum_wash_sku.SKU_FAST),
    carWashMode: '极速快洗',
    carWashModeCode: MODEL_FAST,
    carWashContent: '高压预冲,泡沫,冲净,风干',
    carWashTime: '5',
    factoryPrice: 20,
    carWashModeCleanScore: 3,
    carWashModeDryScore: 2,
  },
  {
    id: Number(enum_wash_sku.SKU_REGULAR),
    carWashMode: '标准洗',
    carWashModeCode: MODEL_REGULAR,
    carWashContent: '高压预冲,泡沫,刷洗,冲净,风干',
    carWashTime: '8',
    factoryPrice: '25.00',
    isDefault: 1,
    carWashModeCleanScore: 4,
    carWashModeDryScore: 4,
  },
  {
    id: Number(enum_wash_sku.SKU_BETTER),
    carWashMode: '水蜡精洗',
    carWashModeCode: MODEL_BETTER,
    carWashContent: '高压预冲,双重泡沫,刷洗,水蜡,风干',
    carWashTime: 12,
    factoryPrice: 38,
    carWashModeCleanScore: 5,
    carWashModeDryScore: 5,
  },
]

export const sellsModes = ({ kind }: Machine) => kind === 'gantry' || kind === 'tunnel'

/** In seconds: how long a machine takes to start once it is paid, and how long a driver may restart it. */
export const START_UP = 12
export const RESTART_WINDOW = 480

/**
 * A free listing is built from copies with zero prices, which leaves the catalogue intact. The
 * normal listing is the shared array itself, so a caller must not change it.
 */
export const washModes = (isFree?: boolean) =>
  isFree ? catalogue.map(mode => ({ ...mode, factoryPrice: 0, vipPrice: 0 })) : catalogue

/**
 * Both ids are compared as strings, so 3 and '3' find the same mode. An unknown id gives
 * undefined.
 */
export const findWashMode = (id: unknown) => catalogue.find(mode => String(mode.id) === String(id))
