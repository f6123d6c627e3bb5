/*
 * Joins the steps of a wash mode with the texts and animations that the system configuration holds
 * for step types. Both answers are requested together, and the result is undefined until both have
 * entries, so a caller can simply ask again.
 */
import { dataOf } from '@/api/answer'
import { getA0ModeInfoAPI, type InBayStep } from '@/api/inBayMachines'
import { type Id, sameId } from '@/api/records'
import { getSysConfigApi } from '@/api/system'

export interface RobotStep extends Pick<InBayStep, 'id' | 'stepType'> {
  stepText: string
  /** The text and the animation of what follows this step. */
  nextText: string
  imgGif: string
}

export async function loadRobotSteps(modeId: Id): Promise<RobotStep[] | undefined> {
  const [mode, texts] = await Promise.all([
    dataOf(getA0ModeInfoAPI({ modeId })),
    dataOf(getSysConfigApi({ sysType: 'stepType', serviceName: 'ks' })),
  ])
  if (!mode?.steps.length || !texts?.length) return undefined
  return mode.steps.map(({ id, stepType }) => {
    // A step type without an entry still yields a step, with empty texts, so the list keeps the
    // length and order of the mode.
    const { extend1, extend2, extend3 } = texts.find(({ sysCode }) => sameId(sysCode, stepType)) ?? {}
    return { id, stepType, stepText: extend1 ?? '', nextText: extend2 ?? '', imgGif: extend3 ?? '' }
  })
}
