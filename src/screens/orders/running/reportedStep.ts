/*
 * Translates the point names a machine reports into the few steps a driver reads. The table is
 * written by step, then turned round into a map from point to step, in which reportedStep looks up
 * the active points.
 */
import type { WashStep } from '@/api/machines'

const steps: Record<string, string[]> = {
  泡沫预洗: ['前进预洗'],
  开始洗车: ['顶刷下，开始洗车'],
  侧刷洗车头: ['侧刷洗车头程序'],
  清洗车身: ['清洗车身程序'],
  清洗车尾: ['清洗车尾程序', '清洗车尾程序1', '清洗车尾程序2'],
  深度刷洗: ['后退刷洗程序'],
  清水喷淋: ['前进水刀程序', '后退水刀程序', '前进喷淋程序'],
  水蜡喷淋: ['前进打蜡程序', '后退打蜡程序'],
  三位立体风干: [
    '前进风干程序',
    '后退风干程序',
    '前进风干程序2',
    '后退风干程序2',
    '前进风干1',
    '前进风干2',
    '后退风干1',
    '后退风干2',
    '快速风干',
    '后退辅助吹风',
    '前进辅助吹风',
  ],
  洗车机归位: ['归位程序', '正常归位', '报警归位', '中止洗车中'],
}

const names = new Map(Object.entries(steps).flatMap(([text, points]) => points.map(point => [point, text] as const)))

/**
 * Has to match its key in steps letter for letter, because the page compares the reported step
 * with it to bring up the foam question.
 */
export const DRYING = '三位立体风干'

/**
 * The order of the points decides when several are active. Points without an entry are passed
 * over, and undefined comes back if nothing is left.
 */
export const reportedStep = (points: WashStep[]) =>
  points
    .filter(({ status }) => status !== 0)
    .map(({ pointName }) => names.get(pointName))
    .find(Boolean)
