import { microSaveOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf } from '@/api/answer'
import { AgreementType } from '@/constants/orders'
import { removeStorage, setStorage } from '@/platform/storage'

const ACCEPTED = 'Q_CWMini_SupportWashVehicle'
const ACCEPTED_BY = 'Q_CWMini_SupportWashVehicleUserId'
/** Of an acceptance that has yet to find its driver. */
const RECORD = 'Q_CWMini_SupportWashVehicleId'

export const rememberReader = (userId: string) => setStorage(ACCEPTED_BY, userId)

export const forgetAcceptance = () => removeStorage(ACCEPTED)

interface Acceptance {
  isSignedIn: boolean
  /** The driver doesn't want to be asked before each wash. */
  forGood: boolean
}

/** Saves that the driver's car can be washed; the phone keeps it too, and for a guest the record's id. */
export async function accept({ isSignedIn, forGood }: Acceptance) {
  const record = await dataOf(microSaveOrderAgreeRecordApi({ type: AgreementType.NOTSUPPORT }))
  if (forGood) microSaveOrderAgreeRecordApi({ type: AgreementType.PACKBEFOR }).catch(() => undefined)
  if (isSignedIn) removeStorage(RECORD)
  else {
    setStorage(RECORD, record?.id)
    removeStorage(ACCEPTED_BY)
  }
  setStorage(ACCEPTED, true)
}
