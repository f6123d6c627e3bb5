/*
 * Lets the driver request an invoice for the money spent. Loading fetches the amount and asks
 * whether a request is already waiting; a waiting or just accepted one shows the confirmation in
 * place of the form. Sending asks once more, so that a lost answer doesn't lead to a second
 * invoice.
 */
import { useState } from 'react'
import { dataOf, failureText, orFound } from '@/api/answer'
import { BillType, openInvoice, requestBillMoney, requestBillRecord } from '@/api/invoices'
import type { Numeric } from '@/api/records'
import { Button } from '@/components/parts/Button'
import { StateView } from '@/components/parts/StateView'
import { enum_tab_type } from '@/constants/tabs'
import { useLoad } from '@/loading/useLoad'
import { gotoHomePage } from '@/models/homePage'
import { useSelector } from '@/models/useSelector'
import { showLoading, showModal, showToast } from '@/platform/dialogs'
import { InvoiceFields } from './InvoiceFields'
import { faultOf, type InvoiceForm, keepRequest, LEAST, recallRequest } from './invoice'
import styles from './invoice.module.css'
import { Submitted } from './Submitted'

const blank: InvoiceForm = { billType: BillType.company, billTitle: '', billNo: '', email: '' }

/** False where the service refuses to tell. Without an answer this fails, because a second invoice might follow. */
async function isWaiting(mobile: string) {
  const { data } = await requestBillRecord({ mobile })
  // Only the first record counts, and without one the result is false.
  return data?.[0]?.status === 'HAVE_NOT_BILL'
}

/** For drivers who have spent nothing the service may send no record at all. */
async function load(mobile: string) {
  const [price, waits] = await Promise.all([dataOf(requestBillMoney()), isWaiting(mobile)])
  // No data at all counts as 0 yuan, but a price without an amount is an error, so that it isn't
  // shown as zero.
  const { told, yuan } = price ?? { told: 0, yuan: 0 }
  if (yuan === undefined) throw new Error('no amount')
  return { told, yuan, waits }
}

export default function OpenInvoicePage() {
  const { userId = 0, phone = '' } = useSelector(({ userModel }) => userModel.userInfo)
  const bill = useLoad(userId, () => load(phone))
  const { data } = bill
  // Recalled values override the blank ones, so the driver needn't type them again.
  const [form, setForm] = useState<InvoiceForm>(() => ({ ...blank, ...recallRequest(userId) }))
  const [isSubmitted, setSubmitted] = useState(false)
  const [sending, setSending] = useState(false)

  // `price` is the `told` of the loaded data, not the `yuan` that is shown and compared.
  async function send(price: Numeric) {
    const request = { ...form, billPrice: price }
    // Kept before the sending, so the input isn't lost if the request fails.
    keepRequest(request, userId)
    setSending(true)
    const endLoading = showLoading('提交中')
    try {
      // the service may have accepted an earlier request whose answer got lost
      if (!(await isWaiting(phone))) await orFound(dataOf(openInvoice(request)), () => isWaiting(phone))
      setSubmitted(true)
    } catch (failure) {
      showToast(failureText(failure))
    }
    endLoading()
    setSending(false)
  }

  function submit() {
    if (!data) return
    // The button is only faded below the least amount and still takes taps, so the driver learns
    // the reason here.
    if (data.yuan < LEAST) return showModal(`当前可开票金额：${data.yuan}元\n实际消费金额需满50元，才能申请开票`)
    const fault = faultOf(form)
    if (fault) showToast(fault)
    else send(data.told)
  }

  if (isSubmitted || data?.waits) return <Submitted onHome={() => gotoHomePage(enum_tab_type.main)} />
  if (bill.failed && !data) return <StateView cause={bill} title="可开票金额读取失败" />
  if (!data) return <div className="ring" role="progressbar" aria-label="加载中" />
  return (
    <div inert={sending}>
      <InvoiceFields form={form} onChange={change => setForm(known => ({ ...known, ...change }))} />
      <p className={styles.tip}>支持最近6个月消费，且实际总消费金额&gt;50元的开票</p>
      <div className={`${styles.submit} ${data.yuan < LEAST ? styles.faded : ''}`}>
        <Button onClick={submit}>提交</Button>
      </div>
    </div>
  )
}
