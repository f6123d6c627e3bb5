/*
 * Asks how satisfied the driver is, which points stood out and for any further advice, then sends
 * it all as one answer. The chosen level decides which of two tag lists is offered and how the
 * question is worded. A step of open, sending or sent drives the page: the form takes input only
 * while open, a failure opens it again, and success leaves it locked until the page closes.
 */
import { useState } from 'react'
import { failureText, listOf, messageOf, succeeded } from '@/api/answer'
import { getEvaluationTagList, SurveySource, saveEvaluationNps } from '@/api/survey'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { faces } from '@/components/evaluation/faces'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { Textarea } from '@/components/pictures/Textarea'
import { useLoad } from '@/loading/useLoad'
import { getState } from '@/models/storeFactory'
import { showToast } from '@/platform/dialogs'
import { useClosePage } from '@/platform/page'
import { useLater } from '@/platform/timing'
import styles from './survey.module.css'

/**
 * Paired by position with faces, so both need the same order. A level is the position plus one: 1
 * is the first label, 5 the last, and 0 means nothing is chosen yet.
 */
const levels = ['非常不满意', '比较不满意', '一般', '比较满意', '非常满意']
/**
 * Used both for the toast and for the wait before closing, so the page stays as long as its thanks
 * can be read.
 */
const NOTICE = 1000

const isGood = (level: number) => level > 3

const useTags = (tagCode: string) => useLoad(tagCode, () => listOf(getEvaluationTagList({ tagCode })))

export default function SatisfactionSurveyPage() {
  const [level, setLevel] = useState(0)
  const [tagIds, setTagIds] = useState<number[]>([])
  const [content, setContent] = useState('')
  const [step, setStep] = useState<'open' | 'sending' | 'sent'>('open')
  const feeling = isGood(level) ? '满意' : '不满意'
  // Both lists are asked for on every render, whatever the level, as hooks must not be called
  // conditionally.
  const [praise, blame] = [useTags('NPS004'), useTags('NPS005')]
  const tags = isGood(level) ? praise : blame
  // Undefined data counts as having tags, so while they load or after a failure a tag is still
  // required. Only a list that arrived empty lifts that rule and hides the card.
  const hasTags = tags.data?.length !== 0
  const closePage = useClosePage()
  const later = useLater()

  function chooseLevel(next: number) {
    // The two sides have different tags, so ids picked on one mean nothing on the other. Going
    // from 4 to 5 keeps the picks; going from 3 to 4 clears them.
    if (isGood(next) !== isGood(level)) setTagIds([])
    setLevel(next)
  }

  async function submit() {
    if (!level) return showToast('请选择评价')
    if (tagIds.length === 0 && hasTags) return showToast(`请选择${feeling}的地方`)
    const { userId = 0, phone: mobile = '' } = getState().userModel.userInfo
    const given = { userId, mobile, isRecommend: String(level), tagIds, content, type: 2 } as const
    setStep('sending')
    try {
      const answer = await saveEvaluationNps({ ...given, source: SurveySource.surveyPage, sourceDetail: '1' })
      // An answer that came back but was refused is thrown, so it ends in the same catch as a
      // failed call.
      if (!succeeded(answer)) throw messageOf(answer)
      setStep('sent')
      showToast('提交成功', { duration: NOTICE })
      // The step stays at sent while waiting, which keeps the button disabled and prevents a
      // second submission.
      later(closePage, NOTICE)
    } catch (failure) {
      setStep('open')
      showToast(failureText(failure))
    }
  }

  return (
    <div className="column">
      <div className="scrolls" inert={step !== 'open'}>
        <p className={styles.lead}>您好，感谢您参与此次调研~Vandrel将基于您的反馈持续优化搜索体验</p>
        <Card title={<Required>请问您对当前页面满意吗？</Required>}>
          <Levels chosen={level} onChoose={chooseLevel} />
        </Card>
        {level > 0 && hasTags && (
          <Card title={<Required>请问您本次使用时，最{feeling}的地方是？</Required>}>
            <Tags tags={tags} chosen={tagIds} onChoose={setTagIds} />
          </Card>
        )}
        <Card title="请问您对Vandrel还有什么建议吗？（选填）">
          <Textarea
            className={styles.text}
            rows={4}
            maxlength={200}
            value={content}
            onInput={setContent}
            aria-label="建议"
            placeholder="请留下您的宝贵意见，帮助我们提供更好的搜索体验"
          />
        </Card>
      </div>
      <FootBar>
        <Button busy={step === 'sending'} disabled={step === 'sent'} onClick={submit}>
          提交反馈
        </Button>
      </FootBar>
    </div>
  )
}

const Levels = ({ chosen, onChoose }: { chosen: number; onChoose: (level: number) => void }) => (
  <div className={styles.levels} role="radiogroup" aria-label="满意度">
    {faces.map((Face, index) => (
      // biome-ignore lint/a11y/useSemanticElements: a radio input can't be drawn as a face
      <button
        key={levels[index]}
        type="button"
        role="radio"
        aria-checked={chosen === index + 1}
        onClick={() => onChoose(index + 1)}
      >
        <Face aria-hidden />
        {levels[index]}
      </button>
    ))}
  </div>
)

interface TagsProps {
  tags: ReturnType<typeof useTags>
  chosen: number[]
  onChoose: (chosen: number[]) => void
}

function Tags({ tags: { data, failed, reload }, chosen, onChoose }: TagsProps) {
  // The retry button appears only when there is nothing to show; tags that are already loaded stay
  // on screen after a failed reload.
  if (!data && failed)
    return (
      <Button look="quiet" onClick={reload}>
        加载失败，点击重试
      </Button>
    )
  if (!data) return <span className="spinner" role="progressbar" aria-label="加载中" />
  // Hands the parent a new array instead of changing chosen: with [3, 5], tapping 5 gives [3] and
  // tapping 8 gives [3, 5, 8].
  const toggle = (id: number) => onChoose(chosen.includes(id) ? chosen.filter(one => one !== id) : [...chosen, id])
  return data.map(({ tagId, tagName }) => (
    // biome-ignore lint/a11y/useSemanticElements: the whole row is the choice
    <button
      key={tagId}
      type="button"
      role="checkbox"
      aria-checked={chosen.includes(tagId)}
      className={styles.tag}
      onClick={() => toggle(tagId)}
    >
      <RadioBtn active={chosen.includes(tagId)} />
      {tagName}
    </button>
  ))
}

const Required = ({ children }: { children: React.ReactNode }) => (
  <span>
    <i className={styles.required}>*</i>
    {children}
  </span>
)
