/*
 * Keeps track of the open sheet and carries the coupons across a login: `logIn` closes the sheet
 * and leaves a mark in a ref, which the effect reads when the user id changes.
 */
import { useEffect, useRef, useState } from 'react'
import type { Id } from '@/api/records'
import { LOGIN_TYPE } from '@/constants/app'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'

/** A driver who leaves the coupons to log in finds them open afterwards. */
export function useOrderSheet<Sheet extends string>(userId?: Id) {
  const [sheet, open] = useState<Sheet | 'coupons'>()
  const reopens = useRef(false)
  function logIn(reopenCoupons = false) {
    reopens.current = reopenCoupons
    open(undefined)
    navigateTo(pages.login({ loginType: LOGIN_TYPE.LOGIN_WASH, source: 'autowash' }))
  }
  useEffect(() => {
    if (reopens.current && userId) open('coupons')
    // The mark is cleared on each run, so it serves one login at most.
    reopens.current = false
  }, [userId])
  return { sheet, open, logIn }
}
