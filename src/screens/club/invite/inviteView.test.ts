/*
 * Checks which view viewOf gives the owner of an invitation and a friend who opens it. Each row
 * lays its fields over a running invitation, so a row names only what differs.
 */
import { expect, test } from 'vitest'
import type { IInviteRecord } from '@/api/activities'
import { viewOf } from './inviteView'

const running: IInviteRecord = { inviteId: 1, status: 1, expireTime: 0, userVOS: [] }
/**
 * Only a value below zero counts as over; the 0 in the running record is still in time.
 */
const over = { ...running, expireTime: -1 }
const complete: IInviteRecord = { ...running, status: 2 }
const byFriend = { userId: 8, initiatorId: '7' }
/**
 * The ids differ in type on purpose: the number 7 and the text '7' must count as one driver.
 */
const byOwner = { userId: 7, initiatorId: '7' }

// The friend who has helped gets an expired invitation, which pins that 'helped' comes before
// expiry. Status 3 is cast because the type doesn't allow it, and must give no view.
test.each<[string, Partial<IInviteRecord>, Parameters<typeof viewOf>[1], string | undefined]>([
  ['its owner, at the very end', running, byOwner, 'running'],
  ['its owner without a link', over, { userId: 7 }, 'expired'],
  ['its owner', complete, byOwner, 'complete'],
  ['a friend', running, byFriend, 'open'],
  ['a friend', over, byFriend, 'friendExpired'],
  ['a friend', complete, byFriend, 'friendComplete'],
  ['a friend who has helped', { ...over, userVOS: [{ id: '8' }] }, byFriend, 'helped'],
  ['anybody', { ...running, status: 3 as 1 }, byFriend, undefined],
])('%s sees %o', (_, invite, who, view) => {
  expect(viewOf({ ...running, ...invite }, who)).toBe(view)
})
