/*
 * Keeps one special grant per machine, set at the desk, and answers the app when it asks for a
 * grant by type.
 */
import type { Hono } from 'hono'
import { answer } from '../service/envelope'
import type { Option } from './machineOptions'
import type { Machine, Machines } from './machines'

const TYPES = { place: 1, pickup: 2 }

export function addGrants(app: Hono, { find }: Machines) {
  const grants = new Map<Machine, keyof typeof TYPES>()
  app.get('/factory/factoryUserGrant/findGrantStatus', context => {
    const machine = find(context.req.query('deviceNo'))
    const grant = machine && grants.get(machine)
    // With the grant place, a request for type 1 gives status 1 and one for type 2 gives 0. The
    // query value is text, hence the String.
    const isGranted = !!grant && String(TYPES[grant]) === context.req.query('type')
    // the real service has no record when nothing was granted
    return answer(context, grant ? { grantStatus: isGranted ? 1 : 0 } : null)
  })

  const option: Option = {
    label: '特许',
    choices: { none: '无', place: '免定位', pickup: '皮卡可洗' },
    get: machine => grants.get(machine) ?? 'none',
    // Setting replaces the former grant, so a machine can't have both.
    set(machine, value) {
      if (value === 'none') grants.delete(machine)
      else grants.set(machine, value as keyof typeof TYPES)
    },
    only: ({ kind }) => kind === 'gantry' || kind === 'tunnel',
  }
  return { option }
}
