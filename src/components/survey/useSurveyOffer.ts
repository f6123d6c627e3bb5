/*
 * Decides whether to offer the survey to the driver and loads its tags. It needs a user id and a
 * phone number, no closing earlier today and no answer known to the service. Closing stores the
 * moment and withdraws the tags.
 */
import { useEffect, useState } from 'react'
import { succeeded } from '@/api/answer'
import { checkEvaluationNps, getEvaluationTagList, type SurveyTag } from '@/api/survey'
import { useSelector } from '@/models/useSelector'
import { getStorage, setStorage } from '@/platform/storage'
import { getDateFormat } from '@/utils/dates'

const CLOSED_AT = 'Nps_IsClose_Time'

const dayOf = (moment: Date) => getDateFormat(moment, 'Y-M-D')

function wasClosedToday() {
  const closedAt = getStorage(CLOSED_AT)
  // Compares calendar days, not 24 hours: a card closed at 23:50 no longer counts as closed today
  // after midnight.
  return !!closedAt && dayOf(new Date(closedAt)) === dayOf(new Date())
}

async function findTags(mobile: string, tagCode: string) {
  const check = await checkEvaluationNps({ mobile })
  if (!succeeded(check) || check.data) return undefined
  // Failing to load tags still gives an empty list and so an offer, whereas a failed check gives
  // none.
  const answer = await getEvaluationTagList({ tagCode }).catch(() => undefined)
  return answer?.data ?? []
}

/** Asks a driver at most once a day, and never again after an answer. */
export function useSurveyOffer(tagCode: string) {
  const { userId, phone } = useSelector(({ userModel }) => userModel.userInfo)
  const [tags, setTags] = useState<SurveyTag[]>()

  useEffect(() => {
    // Keeps a late answer for a former user or tag code from being shown.
    let current = true
    setTags(undefined)
    if (userId && phone && !wasClosedToday())
      findTags(phone, tagCode).then(
        found => current && setTags(found),
        () => undefined,
      )
    return () => {
      current = false
    }
  }, [userId, phone, tagCode])

  function close() {
    setStorage(CLOSED_AT, new Date())
    setTags(undefined)
  }

  return { tags, close }
}
