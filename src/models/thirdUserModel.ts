import { succeeded } from '@/api/answer'
import { thirdUserDecryptApi, thirdUserSaveApi } from '@/api/partnerUsers'
import { type Id, sameId } from '@/api/records'
import { settings } from '@/constants/settings'
import { defineModel } from './storeFactory'

/** An encrypted message from a partner's page about its user; only the service can decrypt it. */
interface PartnerMessage {
  biz_content: string
  uuid: string
  userId?: Id
}

export const thirdUserModel = defineModel({
  namespace: 'thirdUserModel',
  state: { thirdUserId: '' },
  reducers: {
    updateThirdUserId: (_state, { payload }: { payload: { thirdUserId: string } }) => payload,
  },
  effects: {
    async decryptThirdUserInfo({ payload }: { payload: PartnerMessage }, { call, put }) {
      const answer = await call(thirdUserDecryptApi, payload)
      if (!succeeded(answer) || !answer.data) return
      const { thirdUserId = '' } = answer.data
      const { userId, uuid } = payload
      put({ type: 'updateThirdUserId', payload: { thirdUserId } })
      if (thirdUserId && userId) await call(thirdUserSaveApi, { thirdUserId, userId, uuid })
    },
    /** For a driver who logged in only after the partner's message had come. */
    async savethirdUser({ payload }: { payload: { uuid: string; userId?: Id } }, { call, select }) {
      const { uuid, userId } = payload
      const { thirdUserId } = select(({ thirdUserModel }) => thirdUserModel)
      const signedIn = userId && !sameId(userId, settings.guestUserId)
      if (signedIn && thirdUserId) await call(thirdUserSaveApi, { thirdUserId, userId, uuid })
    },
  },
})
