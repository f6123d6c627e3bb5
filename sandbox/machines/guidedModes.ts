/**
 * Defines the wash modes of the guided bays, each with its steps in running order.
 */
const stepTypes: Record<string, string> = { 车辆检测: '4', 预洗: '5', 泡沫喷淋: '1', 暂停等待: '3', 高压冲洗: '2' }

/**
 * The fifth step of mode 702 gets id 7024. An eleventh would get 7030, which already belongs to
 * mode 703.
 */
const guidedMode = (id: number, modeName: string, modeIcon: string, steps: string[]) => ({
  id,
  modeName,
  modeIcon,
  steps: steps.map((stepName, index) => ({ id: id * 10 + index, stepName, stepType: stepTypes[stepName] })),
})

export const guidedModes = [
  guidedMode(701, '标准洗', 'standard', ['车辆检测', '泡沫喷淋', '暂停等待', '高压冲洗']),
  guidedMode(702, '深度精洗', 'deep', ['车辆检测', '预洗', '泡沫喷淋', '暂停等待', '高压冲洗', '泡沫喷淋', '高压冲洗']),
  guidedMode(703, '快速冲洗', 'rinse', ['车辆检测', '高压冲洗']),
  guidedMode(704, '泡沫', 'foam', ['泡沫喷淋']),
  guidedMode(705, '清水冲洗', 'water', ['高压冲洗']),
]
