import { asset } from '@/constants/files'
import { ArmStep } from '@/constants/machine'

/** By the kind of step, or by the service's longer name for it. */
const stepNames: Record<string, string | undefined> = {
  [ArmStep.foam]: '泡沫',
  [ArmStep.rinse]: '冲洗',
  [ArmStep.scrub]: '等待',
  [ArmStep.detection]: '检测',
  [ArmStep.preWash]: '预洗',
  泡沫喷淋: '泡沫',
  高压冲洗: '冲洗',
  暂停等待: '等待',
  车辆检测: '检测',
  预洗: '预洗',
}

/** What a step of a mode is called below the way of the wash. */
export const nameOfStep = ({ stepName, stepType = '' }: { stepName?: string; stepType?: string }) =>
  stepNames[stepName || stepType] ?? ''

/** The picture of a mode, also as it looks once it is chosen. */
export const modeIcon = ({ modeIcon }: { modeIcon?: string }, active: boolean) =>
  asset(`/operate-kestro/carWashMode/${modeIcon}${active ? '-active' : ''}.png`)
