/*
 * Answers what a machine sells and, for a robot, which washing modes and steps it has. The routes
 * look a machine up by its `deviceNo` and then read the fixed tables above them, so no request
 * changes anything here. `goodsOf` and `modeOf` are also returned, so the caller can reach the
 * same prices and modes as the routes.
 */
import type { Hono } from 'hono'
import type { InBayMode, InBayStep } from '../src/api/inBayMachines'
import type { WashModeItem } from '../src/api/machineInfo'
import { enum_wash_model, enum_wash_sku } from '../src/constants/products'
import { answer } from './envelope'
import type { Machine, Machines } from './machines'

/** Yuan for a minute, and the minutes of a wash. */
const prices: Record<string, { minute: number; minutes: number; limit: number }> = {
  '3001': { minute: 1.5, minutes: 20, limit: 60 },
  '3002': { minute: 1.25, minutes: 20, limit: 60 },
  '3003': { minute: 1.2, minutes: 25, limit: 60 },
  '3101': { minute: 1, minutes: 15, limit: 60 },
  '3201': { minute: 1.2, minutes: 15, limit: 45 },
}

/**
 * An id is the step's type, a 0 and the number of steps in the mode. With six types, '1' gets
 * '106' and '7' gets '706', so ids are unique within a mode but repeat between modes of the same
 * length.
 */
const steps = (...types: string[]): InBayStep[] =>
  types.map(stepType => ({ id: `${stepType}0${types.length}`, stepType }))

/** The robot's tracks for the shapes of cars. */
const robotModes: InBayMode[] = [
  {
    id: 559,
    modeName: '轿车',
    modeIcon: 'sedan',
    carType: 1,
    checked: true,
    steps: steps('1', '2', '3', '4', '5', '7'),
  },
  { id: 560, modeName: 'SUV', modeIcon: 'suv', carType: 2, checked: false, steps: steps('1', '2', '3', '4', '5', '7') },
  { id: 561, modeName: 'MPV', modeIcon: 'mpv', carType: 3, checked: false, steps: steps('1', '2', '3', '4', '5', '7') },
]

export function addWashGoods(app: Hono, { find }: Machines) {
  // The machine's `deviceNo` must have an entry in `prices`, or the destructuring throws. Machine
  // 3001 is offered at 1.5 for a unit of 1 minute with 20 minutes preset, which makes 30 for the
  // usual wash.
  const goodsOf = ({ deviceNo, kind }: Machine): WashModeItem => {
    const { minute, minutes, limit } = prices[deviceNo]
    return {
      id: Number(enum_wash_sku.SKU_A0SELF),
      carWashMode: kind === 'robot' ? '全智能洗车' : '自助洗车',
      carWashModeCode: enum_wash_model.MODEL_A0SELF,
      carWashContent: '冲水,泡沫,吸尘',
      carWashTime: minutes,
      factoryPrice: minute,
      carWashUnitTime: 1,
      washSetDefaultTime: minutes,
      washTimeMaxLimit: limit,
      isDefault: 1,
      washModelExtraAttributive: JSON.stringify({ delayUnitDuration: '10', delayUnitPrice: '5' }),
    }
  }
  // Compares as text, since the id from a query is a string while the table holds numbers.
  const modeOf = (id: unknown) => robotModes.find(mode => String(mode.id) === String(id))

  app.get('/factory/goods/listToC', context => {
    // An unknown machine is answered with null goods, so `goodsOf` runs for found machines only.
    const machine = find(context.req.query('deviceNo'))
    return answer(context, machine ? { goodsSkuVOs: [goodsOf(machine)] } : null)
  })
  // An unknown machine and one that is no robot both get an empty list.
  app.get('/washorder/washCarA0/queryModeList', context =>
    answer(context, find(context.req.query('deviceNo'))?.kind === 'robot' ? robotModes : []),
  )
  app.get('/washorder/washCarA0/querySelfMode', context => {
    const mode = modeOf(context.req.query('modeId'))
    return answer(context, mode ? { steps: mode.steps } : null)
  })

  return { goodsOf, modeOf }
}

export type WashGoods = ReturnType<typeof addWashGoods>
