/*
 * Runs `guideView` through four pairs of machine and doors and compares title, footer and
 * readiness. Each pair is run again with a frozen account, which must never be ready.
 */
import { expect, it } from 'vitest'
import { MACHINE_CODE as Code } from '@/constants/machine'
import { OpenDoors } from '@/machine/state/useDoorWatch'
import { guideView } from './guideView'

/**
 * The titles are empty, so the expected texts can't come from the machine.
 */
const parked = { statusCode: Code.CODE_STOP, headerTitle: '', footerTitle: '' }
/**
 * Paired with an open door below, to show that the machine's own titles win until the car stands.
 */
const ahead = { statusCode: Code.CODE_FORWORD, headerTitle: '请缓慢后退', footerTitle: '检测到车辆未停到指定位置' }

it.each([
  { machine: parked, doors: OpenDoors.none, reads: ['车已停好', '检测到车已停好,请选择洗车模式'], isReady: true },
  { machine: parked, doors: OpenDoors.right, reads: ['请关闭车门', '请关闭车门，检测到右侧车门未关'] },
  { machine: parked, doors: OpenDoors.both, reads: ['请关闭车门', '请关闭车门，检测到两侧车门未关'] },
  { machine: ahead, doors: OpenDoors.left, reads: ['请缓慢后退', '检测到车辆未停到指定位置'] },
])(
  'lets nobody go on before the car stands with closed doors: $reads',
  ({ machine, doors, reads, isReady = false }) => {
    const view = guideView({ machine, doors, isFrozen: false })
    expect([view.title, view.footer]).toEqual(reads)
    expect(!!view.isReady).toBe(isReady)
    expect(guideView({ machine, doors, isFrozen: true }).isReady).toBeUndefined()
  },
)
