import { type GuideSteps, StepGuide } from '@/machine/guide/StepGuide'
import { useBayGuide } from '../shared/useBayGuide'

const steps: GuideSteps = [
  { target: '[aria-label="可用时长"]', text: '这里是剩余时间，不够时可以随时延长' },
  { target: '[aria-label="清洗模式"]', text: '人离开洗车区后，点一个模式就开始清洗' },
  { target: '[aria-label="清洗模式"]', text: '清洗中可以暂停、继续或复位，也可以点选下一个步骤' },
]

/** Each driver sees this guide once. It never covers an urgent notice or the pause button. */
export function BayFirstUseGuide({ isHeld }: { isHeld: boolean }) {
  const { isOpen, finish } = useBayGuide('clientOperateGuide')
  return <StepGuide show={isOpen && !isHeld} label="自助洗车使用引导" steps={steps} onDone={finish} />
}
