/*
 * Describes the tunnel settings that the desk can show and change: the work state, the car's
 * position and the exit gate. Each option reads and writes the live state from tunnels.of, and
 * "only" limits it to machines that tunnels knows.
 */
import type { Option } from './machineOptions'
import type { Machine } from './machines'
import type { TunnelPlace, Tunnels } from './tunnels'

export function tunnelOptions(tunnels: Tunnels): Record<string, Option> {
  const only = (machine: Machine) => tunnels.has(machine)
  const { of, change } = tunnels
  return {
    tunnel: {
      label: '隧道',
      choices: { standby: '待机', washing: '工作中', alarm: '报警', stopped: '停止' },
      get: machine => of(machine).work,
      // The cast just satisfies the compiler: value may be any of the four choices.
      set: (machine, value) => change(of(machine), { work: value as 'standby' }),
      only,
    },
    conveyor: {
      label: '车辆位置',
      choices: {
        none: '无车',
        short: '未到位',
        ahead: '超前',
        left: '偏左',
        right: '偏右',
        parked: '已停好',
        long: '超长',
        high: '超高',
      },
      get: machine => of(machine).car,
      set: (machine, value) => change(of(machine), { car: value as TunnelPlace }),
      only,
    },
    gate: {
      label: '出口道闸',
      choices: { fine: '正常', stuck: '不动作', blocked: '下方有车' },
      get(machine) {
        // Two flags are shown as one choice, and stuck wins if both are set.
        const { isStuck, isBlocked } = of(machine)
        return isStuck ? 'stuck' : isBlocked ? 'blocked' : 'fine'
      },
      // Both flags are written each time, so choosing one clears the other and "fine" clears both.
      set: (machine, value) =>
        Object.assign(of(machine), { isStuck: value === 'stuck', isBlocked: value === 'blocked' }),
      only,
    },
  }
}
