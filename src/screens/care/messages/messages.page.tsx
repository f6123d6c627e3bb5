/*
 * Shows the driver's messages by category, one tab for each category and a paged list below. The
 * categories load first; the one in view then decides which messages the list asks for. Opening a
 * message or confirming the dialog tells the service what was read, and once it agrees the loaded
 * messages are changed on the spot through markRead, without fetching the list again.
 */
import { useState } from 'react'
import { dataOf, failureText, listOf, recordOf } from '@/api/answer'
import {
  appBatchReadApi,
  appBatchReadByTargetApplicationApi,
  getListAppMsgSendRecordsApi,
  getMsgCategoryByTargetApplicationApi,
  type Message,
  type MessageCategory,
} from '@/api/messageCentre'
import { sameId } from '@/api/records'
import { AppDialog } from '@/components/dialog/AppDialog'
import { PageHeader } from '@/components/header/PageHeader'
import { LongList } from '@/components/list/LongList'
import { PagedScrollView } from '@/components/list/PagedScrollView'
import { StateView } from '@/components/parts/StateView'
import { Tabs } from '@/components/parts/Tabs'
import { useLoad } from '@/loading/useLoad'
import { usePagedList } from '@/loading/usePagedList'
import { activeCategories } from '@/models/messageCategories'
import { openTarget } from '@/models/openTarget'
import { showToast } from '@/platform/dialogs'
import { MessageCard } from './MessageCard'
import styles from './messages.module.css'

export default function MessageListPage() {
  const categories = useLoad('categories', async () =>
    activeCategories(await listOf(getMsgCategoryByTargetApplicationApi())),
  )
  // counting the taps makes each tap on a tab load its list anew
  const [choice, choose] = useState<{ key: MessageCategory['id']; taps: number }>()
  const [asksToMark, askToMark] = useState(false)
  const { data } = categories
  // With no tap yet, or a chosen id that no longer matches a category, the first category is
  // shown. current stays undefined while categories load and when there are none, which hides the
  // list and the mark button.
  const current = data?.find(({ id }) => sameId(id, choice?.key)) ?? data?.[0]

  // For category 7 the of value is '7 undefined' at first and '7 1' after one tap. In the query,
  // current is the page number, while typeId carries the category.
  const list = usePagedList(
    async ({ page, pageSize }) =>
      (await recordOf(getListAppMsgSendRecordsApi({ typeId: current?.id, current: page, size: pageSize }))).records,
    { of: `${current?.id} ${choice?.taps}`, ready: !!current, keyOf: message => message.id },
  )
  // Messages that which turns down keep their own object; the others are copied, not changed in
  // place.
  const markRead = (which: (message: Message) => boolean) =>
    list.change(messages => messages.map(message => (which(message) ? { ...message, isRead: true } : message)))

  function open(message: Message) {
    const { id, jump } = message
    // The request isn't awaited, so the target opens at once. If it fails, the message simply
    // stays unread and the driver is told nothing.
    if (message.isRead === false)
      dataOf(appBatchReadApi({ msgIds: id })).then(
        () => markRead(one => one.id === id),
        () => undefined,
      )
    openTarget(jump.appRedirectUrl, jump.params)
  }

  async function markAll() {
    askToMark(false)
    if (!current) return
    try {
      await dataOf(appBatchReadByTargetApplicationApi({ messageCategoryBusinessTypeId: current.id }))
      // Reached only after the service has accepted; a failure skips this and shows a toast.
      markRead(() => true)
    } catch (failure) {
      showToast(failureText(failure))
    }
  }

  return (
    <div className="column">
      <PageHeader
        title="消息"
        rightContent={
          current && (
            <button type="button" className={styles.mark} onClick={() => askToMark(true)}>
              标记已读
            </button>
          )
        }
      />
      {data && (
        <Tabs
          asChips
          tabs={data.map(({ id, businessName }) => ({ key: id, label: businessName }))}
          chosen={current?.id}
          onChoose={key => choose({ key, taps: (choice?.taps ?? 0) + 1 })}
        />
      )}
      {!data && !categories.failed && <div className="ring" role="progressbar" aria-label="加载中" />}
      {categories.failed && !data && <StateView cause={categories} title="消息加载失败" />}
      {data?.length === 0 && <StateView cause="empty" title="暂无更多消息" />}
      {current && (
        <div className={styles.list}>
          <PagedScrollView list={list} refresherEnabled empty="暂无更多消息" endText="暂无更多消息">
            <LongList>
              {list.items.map(message => (
                <MessageCard key={message.id} message={message} icon={current.corn} onOpen={() => open(message)} />
              ))}
            </LongList>
          </PagedScrollView>
        </div>
      )}
      <AppDialog
        show={asksToMark}
        title="将所有未读消息标为已读"
        okTextBold
        okTextColor="#FF8038"
        onCancel={() => askToMark(false)}
        onRequestClose={() => askToMark(false)}
        onOk={markAll}
      />
    </div>
  )
}
