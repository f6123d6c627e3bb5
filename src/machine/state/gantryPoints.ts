/*
 * Translates the raw points of a gantry into one form, whichever of the two sets of names its box
 * uses. readGantry builds a reader for that box and hands it to the helpers, which therefore
 * needn't know the names in use. An absent point stays undefined unless the caller of the reader
 * gives a default, so "not reported" and 0 remain different.
 */
import type { MachinePoints } from '@/api/machines'

/** The same point has different names in the two kinds of machines. */
interface Names {
  vision: string
  lite: string
}

/**
 * The default also replaces an explicit undefined: the strips without a newer name pass one, and
 * both kinds then share the first name.
 */
const named = (vision: string, lite = vision): Names => ({ vision, lite })

const stateNames = {
  stopData: named('洗车进程-停止中', 'sts_stopping'),
  waitData: named('洗车进程-待机中', 'sts_standby'),
  warningData: named('洗车进程-报警', 'sts_machine_warn'),
  homingData: named('洗车进程-归位', 'sts_homing'),
}

const sensorNames = {
  stopAData: named('停车位置监控-停车检测A', 'sts_park_signal_A'),
  stopBData: named('停车位置监控-停车检测B', 'sts_park_signal_B'),
  carBodyData: named('停车位置监控-车身检测I'),
  carWheelData: named('停车位置监控-轮毂检测D', 'sts_hub_signal_D'),
}

const online = named('ONLINE')
const parked = named('停好车判断-停好车', 'sts_park_state')
const collisionGuard = named('功能按钮-防碰撞功能开启', 'cmd_collision_enable')

/** Strips that feel the car, with the newer machines' names for their sensors and switches. */
const strips = [
  ['左前竖防撞胶条', 'sts_left_collision_strip', 'cmd_left_collision'],
  ['右前竖防撞胶条', 'sts_right_collision_strip', 'cmd_right_collision'],
  ...['左后竖', '右后竖', '左前下', '右前下', '左后上', '右后上', '左后下', '右后下'].map(place => [
    `${place}防撞胶条`,
  ]),
].map(([name, sensor, guard]) => ({
  name,
  sensor: named(`传感器检测-${name}`, sensor),
  guard: named(`防撞功能设置-${name}功能`, guard),
}))

type Read = (names: Names, absent?: number) => number | undefined

/**
 * Undefined means that no collision was found or that the guard is off. An empty text still counts
 * as a collision; it results when a side bar reports something other than 0 or 1.
 */
function findCollision(read: Read) {
  if (read(collisionGuard, 1) !== 1) return undefined
  const [left, right] = [read(named('左防撞'), 1), read(named('右防撞'), 1)]
  if (right === 0) return '右侧防撞杆异常'
  if (left === 0) return '左侧防撞杆异常'
  if (left !== 1 || right !== 1) return ''
  // Strips report 1 when they are touched, whereas the bars above report 0. A strip whose own
  // guard is 0 is skipped, but an absent guard counts as on.
  const strip = strips.find(({ sensor, guard }) => read(sensor) === 1 && read(guard, 1) === 1)
  return strip && `${strip.name}异常`
}

const readAll = <Name extends string>(table: Record<Name, Names>, read: (names: Names) => number | undefined) =>
  Object.fromEntries(Object.entries<Names>(table).map(([name, names]) => [name, read(names)])) as Record<
    Name,
    number | undefined
  >

export function readGantry(values: MachinePoints, box: keyof Names) {
  const read: Read = (names, absent) => values[names[box]] ?? absent
  // if all sensors are missing, nobody knows whether a car is there
  const seesCar = Object.values(sensorNames).some(names => read(names) !== undefined)
  // The value tooFar reads sensor B without a default, so a missing B is not too far, even where
  // its entry in points has been filled with 0.
  return {
    points: {
      ...readAll(stateNames, read),
      ...readAll(sensorNames, names => read(names, seesCar ? 0 : undefined)),
    },
    online: read(online),
    parked: read(parked) === 1,
    tooFar: read(sensorNames.stopBData) === 0,
    collision: findCollision(read),
  }
}
