import { settings } from './settings'

/** Finds a file by its path on one of the operator's hosts. What the service names by its whole address stays there. */
const on = (host: 'assetOrigin' | 'oldAssetOrigin' | 'imageOrigin') => (path: string) =>
  /https?:\/\//.test(path) ? path : `${settings[host]}/${path.replace(/^\//, '')}`

/** The pictures, films and sounds of the screens, and what the service names by path. */
export const asset = on('assetOrigin')

/** Those that have stayed on the older host. */
export const oldAsset = on('oldAssetOrigin')

/** Pictures that people have uploaded, by their key. */
export const uploaded = on('imageOrigin')
