/*
 * Offers the desk settings that put a gantry into a chosen situation: its work, the car, the
 * doors, the strip, an obstacle or a lost connection. Settings that must end a running timer go
 * through change or place; the others assign directly and leave timers alone.
 */
import type { Clock } from '../service/clock'
import type { Gantries, Place } from './gantries'
import type { Option } from './machineOptions'
import type { Machine } from './machines'

/** In seconds. The app waits a minute before it reports an absence. */
const ABSENCES: Record<string, number> = { short: 20, long: 75 }

export function gantryOptions(gantries: Gantries, clock: Clock): Record<string, Option> {
  const only = (machine: Machine) => gantries.has(machine)
  const { of, change, place } = gantries
  return {
    gantry: {
      label: '龙门架',
      choices: { standby: '待机', washing: '工作中', stopped: '中途停机', homing: '归位中' },
      get: machine => of(machine).work,
      // This cancels any pending timer and starts none, so a gantry set to homing here stays so
      // until something else moves it.
      set: (machine, value) => change(of(machine), { work: value as 'standby', needsStaff: false }),
      only,
    },
    way: {
      label: '归位途中',
      choices: { free: '畅通', blocked: '有障碍' },
      get: machine => (of(machine).blocked ? 'blocked' : 'free'),
      // Direct assignment lets a trip under way go on. The new value counts from the next goHome,
      // which reads it at its start.
      set: (machine, value) => Object.assign(of(machine), { blocked: value === 'blocked' }),
      only,
    },
    parking: {
      label: '车辆位置',
      choices: { none: '无车', short: '未到位', ahead: '超前', parked: '已停好' },
      get: machine => of(machine).car,
      set: (machine, value) => place(of(machine), value as Place),
      only,
    },
    doors: {
      label: '车门',
      choices: { closed: '关好', left: '左开', right: '右开', both: '两侧开' },
      get: machine => doorsOf(of(machine).doors),
      set: (machine, value) =>
        Object.assign(of(machine), {
          doors: { left: value === 'left' || value === 'both', right: value === 'right' || value === 'both' },
        }),
      only,
    },
    strip: {
      label: '防撞胶条',
      choices: { fine: '正常', touched: '被触碰' },
      get: machine => (of(machine).touched ? 'touched' : 'fine'),
      set: (machine, value) => Object.assign(of(machine), { touched: value === 'touched' }),
      only,
    },
    absence: {
      label: '通讯盒子',
      choices: { short: '掉线 20 秒', long: '掉线 75 秒' },
      get: () => '',
      // Choosing short takes the machine offline now and brings it back after 20 seconds of the
      // waiting clock. seenAt keeps the moment it left, which the state request reports in the
      // meantime.
      set(machine, value) {
        machine.online = false
        of(machine).seenAt = Date.now()
        clock.waiting.after(ABSENCES[value] ?? 0, () => {
          machine.online = true
        })
      },
      only,
    },
  }
}

const doorsOf = ({ left, right }: { left: boolean; right: boolean }) =>
  left ? (right ? 'both' : 'left') : right ? 'right' : 'closed'
