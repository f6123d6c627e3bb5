/*
 * Gives wash steps their short labels and wash modes the address of their icon.
 */
import { asset } from '@/constants/files'
import { ArmStep } from '@/constants/machine'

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

/**
 * The type counts only if the name is empty or absent; a key that isn't in the table gives an
 * empty label.
 */
export const nameOfStep = ({ stepName, stepType = '' }: { stepName?: string; stepType?: string }) =>
  stepNames[stepName || stepType] ?? ''

export const modeIcon = ({ modeIcon }: { modeIcon?: string }, active: boolean) =>
  asset(`/operate-kestro/carWashMode/${modeIcon}${active ? '-active' : ''}.png`)
