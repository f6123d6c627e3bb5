import { settings } from './settings'

/** The service names some files by path and others by their whole address, which is used as it is. */
const on = (host: 'assetOrigin' | 'oldAssetOrigin' | 'imageOrigin') => (path: string) =>
  /https?:\/\//.test(path) ? path : `${settings[host]}/${path.replace(/^\//, '')}`

export const asset = on('assetOrigin')

export const oldAsset = on('oldAssetOrigin')

export const uploaded = on('imageOrigin')
