/*
 * Finds the first fault in an invoice form and keeps one request in storage together with its
 * user's id. Writing and reading share a single key, so a newer request replaces the older one,
 * whoever made it.
 */
import { BillType, type IInvoiceRequest } from '@/api/invoices'
import { type Id, sameId } from '@/api/records'
import { getStorage, setStorage } from '@/platform/storage'

export type InvoiceForm = Omit<IInvoiceRequest, 'billPrice'>

export const LEAST = 50

const LABEL = '[A-Za-z0-9](?:[A-Za-z0-9-]*[A-Za-z0-9])?'
/**
 * Each domain label must start and end with a letter or digit, so a@-example.com fails.
 */
const EMAIL = new RegExp(`^[\\w.+-]+@(?:${LABEL}\\.)+[A-Za-z]{2,}$`)

export function faultOf({ billType, billTitle, billNo, email }: InvoiceForm) {
  if (billType === BillType.company && !billTitle) return '请输入发票抬头'
  if (billType === BillType.company && !billNo) return '请输入纳税人识别号'
  if (!email) return '请输入电子邮箱'
  return EMAIL.test(email) ? undefined : '电子邮箱格式有误'
}

const KEY = 'VDL_Invoice_Data'

export function recallRequest(userId: Id): Partial<InvoiceForm> {
  try {
    const { userId: owner, ...request } = JSON.parse(getStorage(KEY) ?? '{}')
    return sameId(owner, userId) ? request : {}
  } catch {
    return {}
  }
}

export const keepRequest = (request: IInvoiceRequest, userId: Id) =>
  setStorage(KEY, JSON.stringify({ ...request, userId }))
