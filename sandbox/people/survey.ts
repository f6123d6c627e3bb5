/*
 * Serves the satisfaction survey: the tags to choose from, whether a mobile number has answered,
 * and the saving of an answer. Answers live in one array in memory, which answerOf searches for
 * both the check and the save, and which the desk panel shows and clears.
 */
import type { Hono } from 'hono'
import type { SurveyAnswer, SurveyTag } from '../../src/api/survey'
import type { Desk } from '../desk/desk'
import { answer, Refusal } from '../service/envelope'

const tag = (tagId: number, tagName: string): SurveyTag => ({ tagId, tagName })

/** By question. The tags 57 to 59 ask the driver for words of their own. */
const tags: Record<string, SurveyTag[]> = {
  NPS002: [tag(41, '站点难找'), tag(42, '导航不准'), tag(43, '排队太久'), tag(44, '入口狭窄'), tag(57, '其他')],
  NPS003: [tag(45, '洗不干净'), tag(46, '价格偏高'), tag(47, '等待太久'), tag(48, '操作复杂'), tag(58, '其他')],
  NPS004: [tag(49, '洗得干净'), tag(50, '价格实惠'), tag(51, '方便快捷'), tag(52, '服务热情')],
  NPS005: [tag(53, '洗不干净'), tag(54, '价格偏高'), tag(55, '站点太少'), tag(56, '故障较多'), tag(59, '其他')],
}

export function addSurvey(app: Hono, desk: Desk) {
  const answers: SurveyAnswer[] = []
  // Without a source, an answer from any source counts. The check route passes none, while saving
  // passes the given one, so a mobile number can answer once per source.
  const answerOf = (mobile?: string, source?: number) =>
    mobile ? answers.find(known => known.mobile === mobile && (!source || known.source === source)) : undefined

  app.get('/evaluation/tag/list', context => answer(context, tags[context.req.query('tagCode') ?? ''] ?? []))
  app.get('/evaluation/nps/checkIsSubmit', context => answer(context, answerOf(context.req.query('mobile'))))
  app.post('/evaluation/nps/save', async context => {
    const given = await context.req.json<SurveyAnswer>()
    if (!given.isRecommend) throw new Refusal('请先选择您的评价')
    if (answerOf(given.mobile, given.source)) throw new Refusal('您已提交过评价')
    answers.push(given)
    return answer(context)
  })

  desk.addPanel('survey', {
    title: '满意度调查',
    // This is the array the routes search, so clearing has to empty it in place with splice.
    state: () => answers,
    switches: { clear: { label: '清空', run: () => void answers.splice(0) } },
  })
}
