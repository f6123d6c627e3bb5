/*
 * Loads a station's camera picture in two steps and keeps it in the store. The first answer is
 * shown at once, and its data is then the request for the second picture. Every run takes a ticket
 * from one shared counter, so a slow answer for an earlier station can't replace that of a later
 * one.
 */
import { succeeded } from '@/api/answer'
import type { Id } from '@/api/records'
import { type ICaptureParam, queryFactoryStationApi, queryFactoryStationPhotoApi } from '@/api/stationFinder'
import { newestOnly } from './newestOnly'
import { defineModel } from './storeFactory'

const state: { stationVideo: ICaptureParam } = { stationVideo: {} }
const request = newestOnly()

export const stationVideoModel = defineModel({
  namespace: 'stationVideoModel',
  state,
  reducers: {
    updateFactoryVideoInfo: (_state, { payload }: { payload: { data?: ICaptureParam | null } }) => ({
      stationVideo: payload.data ?? {},
    }),
  },
  effects: {
    /** Shows the queue camera's last still, then a fresh one. */
    async getFactoryVideo({ payload }: { payload: { factoryId: Id; cameraTypes?: Id } }, { call, put }) {
      // Taken before the first wait, so that tickets follow the order of the calls.
      const isNewest = request()
      const camera = await call(queryFactoryStationApi, payload)
      if (!succeeded(camera) || !isNewest()) return
      put({ type: 'updateFactoryVideoInfo', payload: { data: camera.data } })
      // Without an id there is no camera to ask for a picture.
      if (!camera.data?.id) return

      const photo = await call(queryFactoryStationPhotoApi, camera.data)
      // If this request fails, the picture from the first step stays.
      if (!succeeded(photo) || !isNewest()) return
      const { id, cameraType, picUrl } = photo.data ?? {}
      // The new picture goes into the field `camera1Image` and replaces the whole former record.
      put({ type: 'updateFactoryVideoInfo', payload: { data: { id, cameraType, camera1Image: picUrl } } })
    },
  },
})
