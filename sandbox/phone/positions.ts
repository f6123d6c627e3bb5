import type { Hono } from 'hono'
import { getFlatternDistance } from '../../src/utils/gps'
import type { Option } from '../machines/machineOptions'
import type { Machine, Machines } from '../machines/machines'
import { answer } from '../service/envelope'

interface Place {
  latitude: number
  longitude: number
}

/** In metres: a browser within this distance counts as being in the city. */
const CITY = 150_000
const METRES_PER_DEGREE = 111_000

const besideOf = ({ station }: Machine, metres = 0): Place => ({
  latitude: station.lat + metres / METRES_PER_DEGREE,
  longitude: station.lng,
})

/** Puts the phone next to the machine that was scanned last, unless the browser really is in the city. */
export function addPositions(app: Hono, machines: Machines) {
  let fixed: { machine: Machine; metres: number } | undefined

  app.get('/phone/position', context => {
    const real = { latitude: Number(context.req.query('latitude')), longitude: Number(context.req.query('longitude')) }
    if (fixed) return answer(context, besideOf(fixed.machine, fixed.metres))
    const beside = besideOf(machines.latest())
    const away = getFlatternDistance(real.latitude, real.longitude, beside.latitude, beside.longitude)
    return answer(context, away < CITY ? real : beside)
  })

  const choice: Option = {
    label: '手机位置',
    choices: { auto: '自动', 0: '在站点', 300: '300 米外', 8000: '8 公里外' },
    get: machine => (fixed?.machine === machine ? fixed.metres : 'auto'),
    set(machine, value) {
      fixed = value === 'auto' ? undefined : { machine, metres: Number(value) }
    },
  }
  return { choice }
}
