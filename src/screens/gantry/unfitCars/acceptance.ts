/*
 * Records that a driver has accepted the notice about unfit cars, with the service and in storage.
 * The arrival check of the gantry reads the first two keys, so both sides must use the same
 * strings.
 */
import { microSaveOrderAgreeRecordApi } from '@/api/agreements'
import { dataOf } from '@/api/answer'
import { AgreementType } from '@/constants/orders'
import { removeStorage, setStorage } from '@/platform/storage'

const ACCEPTED = 'Q_CWMini_SupportWashVehicle'
const ACCEPTED_BY = 'Q_CWMini_SupportWashVehicleUserId'
/** The id of a guest's acceptance, which gets its driver after the login. */
const RECORD = 'Q_CWMini_SupportWashVehicleId'

export const rememberReader = (userId: string) => setStorage(ACCEPTED_BY, userId)

export const forgetAcceptance = () => removeStorage(ACCEPTED)

interface Acceptance {
  isSignedIn: boolean
  forGood: boolean
}

/**
 * The flag is stored last: if the first save fails, the promise rejects and storage stays as it
 * was.
 */
export async function accept({ isSignedIn, forGood }: Acceptance) {
  const record = await dataOf(microSaveOrderAgreeRecordApi({ type: AgreementType.NOTSUPPORT }))
  if (forGood) microSaveOrderAgreeRecordApi({ type: AgreementType.PACKBEFOR }).catch(() => undefined)
  if (isSignedIn) removeStorage(RECORD)
  else {
    setStorage(RECORD, record?.id)
    // Without a reader the arrival check accepts the flag for whoever logs in next.
    removeStorage(ACCEPTED_BY)
  }
  setStorage(ACCEPTED, true)
}
