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
  // the notice above it has the button that counts
  [ArmWork.stopped]: { title: '暂停', look: 'halt' },
  [ArmWork.paused]: { title: '继续', look: 'go', operation: Operation.goOn },
}
/** Nobody is to start another wash by habit. */
const washAgain: WashButton = { title: '再洗一次', look: 'quiet', operation: Operation.start }

const DONE = '7'

interface Robot {
  workStatus?: string
  /** Type of the running step. */
  stepStatus?: string
  /** The last question had no answer. */
  isSilent?: boolean
  /** A ready robot has done its work, and isn't waiting for its first start. */
  hasWashed: boolean
  /** Somebody washes by hand with the water or the foam of the same bay. */
  byHand: boolean
  steps?: RobotStep[]
}

export interface WashView {
  /** What happens now; nothing before the robot's first word. */
  headline?: string
  mood: 'calm' | 'busy' | 'halted'
  button?: WashButton
  /** Place of the running step, or -1. */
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

/** What the driver reads of the robot, and the one thing that they can have it do. */
export function washView(robot: Robot): WashView {
  const { workStatus = '', stepStatus, isSilent, hasWashed, byHand, steps = [] } = robot
  // a robot that nobody knows anything of may be moving
  if (!workStatus && isSilent)
    return { headline: '状态未知', mood: 'halted', button: buttons[ArmWork.washing], active: -1 }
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

/** The paid time that is left; longer than an hour, it still reads in minutes. */
export function clockText(seconds: number | undefined, isUsedUp: boolean) {
  if (isUsedUp) return '00:00:00'
  return seconds === undefined ? '--:--' : `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`
}
