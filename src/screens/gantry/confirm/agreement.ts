import { microSaveOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { AgreementType } from '@/constants/orders'
import { getStorage, removeStorage } from '@/platform/storage'

/** The phone keeps the record's id if a guest accepts the notice. */
const EARLIER = 'Q_CWMini_SupportWashVehicleId'

export const recordAgreement = () =>
  dataOf(microSaveOrderAgreeRecordApi({ type: AgreementType.AGREEMENT })).then(
    record => record?.id,
    () => undefined,
  )

/** An agreement is stored before the order, and gets the order's id afterwards. */
export async function fileAgreements(orderId: Id, userId: Id, agreed: Promise<Id | undefined>) {
  const id = await agreed
  if (id) microSaveOrderAgreeRecordApi({ userId, orderId, id }).catch(() => undefined)
  const earlier = getStorage<Id>(EARLIER)
  if (!earlier) return
  await dataOf(microSaveOrderAgreeRecordApi({ userId, id: earlier, type: AgreementType.NOTSUPPORT })).then(
    () => removeStorage(EARLIER),
    () => undefined,
  )
}
