import { microSaveOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf } from '@/api/answer'
import type { Id } from '@/api/records'
import { AgreementType } from '@/constants/orders'
import { getStorage, removeStorage } from '@/platform/storage'

/** Of a notice that the driver accepted before the login. */
const EARLIER = 'Q_CWMini_SupportWashVehicleId'

/** Notes that the driver accepts the service agreement; completes with the record's id. */
export const recordAgreement = () =>
  dataOf(microSaveOrderAgreeRecordApi({ type: AgreementType.AGREEMENT })).then(
    record => record?.id,
    () => undefined,
  )

/** Files what the driver has agreed to with the order. */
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
