/*
 * Switches between the form and the driver's earlier feedback. Only the chosen tab is mounted, so
 * a change to the list discards an unsent draft.
 */
import { useState } from 'react'
import { Tabs } from '@/components/parts/Tabs'
import { FeedbackForm } from './FeedbackForm'
import { MyFeedbackList } from './MyFeedbackList'

const tabs = [
  { key: 'form', label: '反馈说明' },
  { key: 'list', label: '我的反馈' },
] as const

export default function FeedbackPage() {
  const [tab, setTab] = useState<(typeof tabs)[number]['key']>('form')
  return (
    <div className="column">
      <Tabs tabs={tabs} chosen={tab} onChoose={setTab} />
      {tab === 'form' ? <FeedbackForm /> : <MyFeedbackList />}
    </div>
  )
}
