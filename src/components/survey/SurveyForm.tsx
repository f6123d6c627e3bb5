/*
 * Draws the survey's questions and leaves state, checks and saving to useSurveyForm. The driver
 * first picks one of three answers; anything but yes brings up the tags, and certain tags bring up
 * a field for a reason. Picking an answer anew clears tags and reason, so the lower parts close by
 * themselves.
 */
import { IconMoodEmpty, IconMoodSad, IconMoodSmile } from '@tabler/icons-react'
import { Recommends, type SurveyAnswer, type SurveyTag } from '@/api/survey'
import { Button } from '../parts/Button'
import { Textarea } from '../pictures/Textarea'
import styles from './survey.module.css'
import { useSurveyForm } from './useSurveyForm'

const answers = [
  { value: Recommends.yes, text: '愿意', Icon: IconMoodSmile },
  { value: Recommends.perhaps, text: '一般', Icon: IconMoodEmpty },
  { value: Recommends.no, text: '不愿意', Icon: IconMoodSad },
]

interface SurveyFormProps {
  place: Pick<SurveyAnswer, 'source' | 'sourceDetail'>
  /**
   * May be empty; then the question about improvements is left out and the answer alone is enough.
   */
  tags: SurveyTag[]
  /**
   * Called once the answer has been saved, not when saving fails.
   */
  onSaved: () => void
}

export function SurveyForm({ place, tags, onSaved }: SurveyFormProps) {
  const form = useSurveyForm(place, tags, onSaved)
  const { isRecommend } = form
  // The submit button turns grey while the form is incomplete but can still be tapped, because
  // submit then tells the driver in a toast what is missing.
  return (
    <>
      <div className={styles.choices}>
        {answers.map(({ value, text, Icon }) => (
          <button key={value} type="button" aria-pressed={value === isRecommend} onClick={() => form.choose(value)}>
            <Icon stroke={1.6} aria-hidden />
            {text}
          </button>
        ))}
      </div>
      {isRecommend && isRecommend !== Recommends.yes && tags.length > 0 && (
        <>
          <h3>如何优化会让你更愿意推荐？（多选）</h3>
          <div className={styles.choices}>
            {tags.map(({ tagId, tagName }) => (
              <button
                key={tagId}
                type="button"
                aria-pressed={form.tagIds.includes(tagId)}
                onClick={() => form.toggle(tagId)}
              >
                {tagName}
              </button>
            ))}
          </div>
        </>
      )}
      {form.needsReason && (
        <Textarea
          maxlength={200}
          rows={3}
          value={form.reason}
          onInput={form.setReason}
          placeholder="为您服务是我们的荣幸，期待您能留下宝贵的意见和建议~"
          className={styles.reason}
        />
      )}
      {isRecommend && (
        <Button
          className={styles.submit}
          style={{ background: form.complete ? '#f7e059' : '#e8e8e8' }}
          busy={form.saving}
          onClick={form.submit}
        >
          提交反馈
        </Button>
      )}
    </>
  )
}
