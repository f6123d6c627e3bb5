/*
 * Holds the state of the survey form and sends it. choose and toggle collect the answer,
 * needsReason and complete are derived from it on each render, and submit checks both before it
 * saves and calls onSaved.
 */
import { useState } from 'react'
import { dataOf, failureText, orFound } from '@/api/answer'
import { checkEvaluationNps, Recommends, type SurveyAnswer, type SurveyTag, saveEvaluationNps } from '@/api/survey'
import { getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'

/** The ids of the tags "other": they ask the driver for a reason in words. */
const OTHERS = [57, 58, 59]

type Place = Pick<SurveyAnswer, 'source' | 'sourceDetail'>

export function useSurveyForm(place: Place, tags: SurveyTag[], onSaved: () => void) {
  const [isRecommend, setAnswer] = useState('')
  const [tagIds, setTagIds] = useState<number[]>([])
  const [reason, setReason] = useState('')
  const [saving, setSaving] = useState(false)
  // Number makes the id '58' match 58, which includes alone would not.
  const needsReason = tagIds.some(id => OTHERS.includes(Number(id)))
  // Yes needs no tags, and neither does a survey that offers none; any other answer needs at least
  // one.
  const complete = isRecommend === Recommends.yes || tagIds.length > 0 || tags.length === 0

  // Tags and reason belong to the former answer, so they must not be sent with the new one.
  function choose(answer: string) {
    setAnswer(answer)
    setTagIds([])
    setReason('')
  }

  const toggle = (id: number) => setTagIds(tagIds.includes(id) ? tagIds.filter(one => one !== id) : [...tagIds, id])

  async function submit() {
    if (!complete) return showToast('请勾选您选择此选项的原因')
    if (needsReason && !reason.trim()) return showToast('请填写您选择“其他”选项的原因')
    const { userId = 0, phone: mobile = '' } = getState().userModel.userInfo
    setSaving(true)
    try {
      const sent = dataOf(saveEvaluationNps({ ...place, userId, mobile, isRecommend, tagIds, reason }))
      // the driver is only asked if the service has no answer yet
      await orFound(sent, () => dataOf(checkEvaluationNps({ mobile })))
      showToast('感谢反馈！')
      onSaved()
    } catch (failure) {
      showToast(failureText(failure, '请求异常！'))
    } finally {
      // Runs after success and failure alike, so the button doesn't stay busy.
      setSaving(false)
    }
  }

  return { isRecommend, choose, tagIds, toggle, needsReason, reason, setReason, complete, saving, submit }
}
