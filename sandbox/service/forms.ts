/*
 * Keeps each submitted questionnaire in memory, newest first, for a desk panel to show, and
 * answers the sender with a success that carries no data.
 */
import type { Hono } from 'hono'
import type { FormRecord } from '../../src/api/feedback'
import type { Desk } from '../desk/desk'
import { answer } from './envelope'

export function addForms(app: Hono, desk: Desk) {
  const forms: FormRecord[] = []
  app.post('/template/formDataRecord/submit', async context => {
    forms.unshift(await context.req.json())
    return answer(context)
  })
  desk.addPanel('forms', { title: '问卷', state: () => forms })
}
