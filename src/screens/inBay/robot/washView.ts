import { ArmWork } from '@/constants/machine'
import { Operation } from '../shared/steering'
import type { RobotStep } from './robotSteps'

interface WashButton {
  title: string
  look: 'go' | 'halt' | 'quiet' | 'off'
  operation?: Operation
}

const buttons: Record<string, WashButton | undefined> = {
  [ArmWork.unusable]: { title: '服务中', look: 'off' },
  [ArmWork.ready]: { title: '启动全智能洗车', look: 'go', operation: Operation.start },
  [ArmWork.washing]: { title: '暂停', look: 'halt', operation: Operation.pause },
  // DeviceResumeModal lies over this button and brings the robot back
  [ArmWork.stopped]: { title: '暂停', look: 'halt' },
  [ArmWork.paused]: { title: '继续', look: 'go', operation: Operation.goOn },
}
/** Looks unlike the first start, so that nobody starts another wash by habit. */
const washAgain: WashButton = { title: '再洗一次', look: 'quiet', operation: Operation.start }

const DONE = '7'

interface Robot {
  workStatus?: string
  /** The `stepType` of the running step. */
  stepStatus?: string
  isUnknown?: boolean
  hasWashed: boolean
  /** Somebody washes by hand with the water or the foam of the same bay. */
  byHand: boolean
  steps?: RobotStep[]
}

export interface WashView {
  headline?: string
  mood: 'calm' | 'busy' | 'halted'
  button?: WashButton
  active: number
  next?: RobotStep
}

function headlineOf({ workStatus, hasWashed }: Robot, step?: RobotStep): Pick<WashView, 'headline' | 'mood'> {
  switch (workStatus) {
    case ArmWork.unusable:
      return { headline: '机器人不可用', mood: 'halted' }
    case ArmWork.ready:
      return { headline: hasWashed ? '洗车完成' : '准备就绪', mood: 'calm' }
    case ArmWork.washing:
      return { headline: `${step?.stepText || '洗车'}中`, mood: 'busy' }
    case ArmWork.stopped:
      return { headline: '已停下', mood: 'halted' }
    case ArmWork.paused:
      return { headline: '已暂停', mood: 'halted' }
    default:
      return { mood: 'calm' }
  }
}

export function washView(robot: Robot): WashView {
  const { workStatus = '', stepStatus, isUnknown, hasWashed, byHand, steps = [] } = robot
  // a robot whose state is unknown may be moving, so it can be paused
  if (isUnknown) return { headline: '状态未知', mood: 'halted', button: buttons[ArmWork.washing], active: -1 }
  // a robot that moves can always be paused
  if (byHand && workStatus !== ArmWork.washing)
    return { headline: '其他工具使用中', mood: 'calm', button: buttons[ArmWork.unusable], active: -1 }
  const isReady = workStatus === ArmWork.ready
  const type = isReady ? hasWashed && DONE : stepStatus
  const active = steps.findIndex(({ stepType }) => stepType === type)
  const step = steps[active]
  return {
    ...headlineOf(robot, step),
    button: isReady && hasWashed ? washAgain : buttons[workStatus],
    active,
    next: !isReady && step?.imgGif && step.nextText ? step : undefined,
  }
}

const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0')

export function clockText(seconds: number | undefined, isUsedUp: boolean) {
  if (isUsedUp) return '00:00:00'
  return seconds === undefined ? '--:--' : `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`
}
