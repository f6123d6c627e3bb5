import { MACHINE_CODE } from '@/constants/machine'
import type { MachineStatus } from '@/machine/machineStatus'

/** What the driver does now, and what there is to know besides. */
export function guideText({ statusCode, statusTitle, isAtWork }: MachineStatus) {
  const follow = '按屏幕提示停车'
  if (statusCode !== MACHINE_CODE.CODE_STOP)
    return statusTitle ? { title: statusTitle, detail: follow } : { title: follow }
  return { title: '车已停好', detail: isAtWork ? '洗车机正在服务中，请等待' : '请点击下一步' }
}
