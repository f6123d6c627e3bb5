/*
 * Lets the driver write a feedback with up to three pictures and sends it. `submit` checks the
 * draft, then `send` uploads the pictures and saves everything; the form is emptied only after
 * success, so a failure leaves the draft for another try. The service may save a feedback whose
 * answer gets lost, so the form remembers the content it last tried to save and looks for it in
 * the latest record before sending the same text again.
 */
import { IconCheck } from '@tabler/icons-react'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import { Analytics } from '@/api/analytics'
import { dataOf, failureText, orFound } from '@/api/answer'
import { getFeedbackList, saveFeedback } from '@/api/feedback'
import { uploadImg } from '@/api/uploadImg'
import { Field } from '@/components/form/Field'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { FootBar } from '@/components/parts/FootBar'
import { ImagePicker } from '@/components/pictures/ImagePicker'
import { Textarea } from '@/components/pictures/Textarea'
import { asset } from '@/constants/files'
import { onlineService } from '@/models/contact'
import { useSelector } from '@/models/useSelector'
import { showLoading, showToast } from '@/platform/dialogs'
import styles from './feedback.module.css'
import { type Draft, faultOf, TYPE_OBJ } from './questions'

const MOST_PICTURES = 3
const NOTICE = { duration: 5000 }

const blank: Draft = { type: '', content: '', phone: '' }

/**
 * Compares only the content of the newest record. An empty list gives undefined and therefore
 * false, since a draft that has passed `faultOf` has at least 10 characters.
 */
async function isSent({ content }: Draft) {
  const latest = await dataOf(getFeedbackList({ currentPage: 1, pageSize: 1 }))
  return latest?.list[0]?.questionContent === content
}

export function FeedbackForm() {
  const { userId } = useSelector(({ userModel }) => userModel.userInfo)
  const [draft, setDraft] = useState(blank)
  const [pictures, setPictures] = useState<{ url: string }[]>([])
  const [fault, setFault] = useState<Partial<Draft>>()
  const [sending, setSending] = useState(false)
  /** What the service may have saved without an answer. */
  const doubtful = useRef('')
  useEffect(() => Analytics.onEventObject('feedback_page'), [])
  // An edit clears the shown fault, as it may no longer hold; the next submit checks the whole
  // draft again.
  function change(part: Partial<Draft>) {
    setFault(undefined)
    setDraft(known => ({ ...known, ...part }))
  }

  async function send(given: Draft) {
    // The uploads run side by side but keep the order of the pictures. If one fails, the attempt
    // ends here with nothing saved.
    const pictureUrlList = (await Promise.all(pictures.map(({ url }) => uploadImg(url)))).map(asset)
    const { type: questionType, content: questionContent, phone: mobile } = given
    // Set after the uploads and before the request, because from here on the service may have the
    // text. A failed upload thus raises no doubt.
    doubtful.current = questionContent
    const sent = saveFeedback({ questionType, questionContent, pictureUrlList, mobile })
    await orFound(dataOf(sent), () => isSent(given))
  }

  async function submit() {
    // the field for the phone number is hidden once the driver has logged in
    const given = userId ? { ...draft, phone: '' } : draft
    const found = faultOf(given)
    setFault(found)
    // The fault is set even when undefined, which removes an old one. `sending` stops a second
    // submit during the first.
    if (found || sending) return
    setSending(true)
    const endLoading = showLoading('提交中')
    try {
      // On a first try `doubtful` is '' and differs from the content, so the draft is sent without
      // a question. After a failed save of the same text the two are equal, so `isSent` is asked
      // first and the sending is skipped if the text is found. If that question fails, it counts
      // as not sent.
      if (doubtful.current !== given.content || !(await isSent(given).catch(() => false))) await send(given)
      // The text is settled now, so the same words can be sent later as a new feedback.
      doubtful.current = ''
      endLoading()
      showToast('反馈成功，感谢您的支持！', { ...NOTICE, succeeded: true })
      setDraft(blank)
      setPictures([])
    } catch (failure) {
      endLoading()
      showToast(failureText(failure), NOTICE)
    }
    setSending(false)
  }

  return (
    <>
      <div className="scrolls" inert={sending}>
        <Section title="问题类型" fault={fault?.type}>
          <Types chosen={draft.type} onChoose={type => change({ type })} />
          <p className={styles.note}>油站扫码领券，请联系油站现场人员</p>
          <p className={styles.note}>
            客服平均回复时长约27小时，洗车问题请
            <button type="button" onClick={() => onlineService('意见反馈')}>
              点击这里在线沟通
            </button>
          </p>
        </Section>
        <Section title="请具体描述" fault={fault?.content}>
          <Textarea
            className={styles.text}
            rows={4}
            maxlength={200}
            value={draft.content}
            onInput={content => change({ content })}
            aria-label="请具体描述"
            placeholder="为您服务是我们的荣幸，期待您能留下宝贵的意见和建议，提交反馈就有机会获得免费洗车券哦~"
          />
          <ImagePicker
            files={pictures}
            onChange={setPictures}
            room={MOST_PICTURES - pictures.length}
            showAddBtn={pictures.length < MOST_PICTURES}
          />
        </Section>
        {!userId && (
          <Section title="联系方式" fault={fault?.phone} isOptional>
            <Field
              className={styles.contact}
              label="联系方式"
              inputMode="numeric"
              maxLength={11}
              value={draft.phone}
              onChange={text => change({ phone: text })}
              placeholder="选填。请输入手机号，便于联系您或发放奖励"
            />
          </Section>
        )}
      </div>
      <FootBar>
        <Button busy={sending} onClick={submit}>
          提交反馈
        </Button>
      </FootBar>
    </>
  )
}

/**
 * The keys of `TYPE_OBJ` are the values sent to the service as the question type; the titles are
 * only for show.
 */
const Types = ({ chosen, onChoose }: { chosen: string; onChoose: (type: string) => void }) => (
  <div className={styles.types} role="radiogroup" aria-label="问题类型">
    {Object.entries(TYPE_OBJ).map(([type, texts]) => (
      // biome-ignore lint/a11y/useSemanticElements: the whole tile is the choice, with a title and a description
      <button key={type} type="button" role="radio" aria-checked={type === chosen} onClick={() => onChoose(type)}>
        <strong>{texts?.title}</strong>
        <small>{texts?.desc}</small>
        {type === chosen && <IconCheck stroke={3} aria-hidden />}
      </button>
    ))}
  </div>
)

/**
 * Used as a ref, so React calls it with the element when a fault appears and with null when it
 * goes. It is defined outside the component and stays the same function, so further renders don't
 * scroll again while the fault is shown.
 */
const bringIntoSight = (fault: HTMLElement | null) => fault?.scrollIntoView({ block: 'center', behavior: 'smooth' })

interface SectionProps {
  title: string
  fault?: string
  /**
   * Leaves out the star that marks a section as required.
   */
  isOptional?: boolean
  children: ReactNode
}

const Section = ({ title, fault, isOptional, children }: SectionProps) => (
  <Card
    title={
      <span>
        {title}
        {!isOptional && <i className={styles.required}>*</i>}
      </span>
    }
    aside={
      fault && (
        <span ref={bringIntoSight} className={styles.fault} role="alert">
          {fault}
        </span>
      )
    }
  >
    {children}
  </Card>
)
