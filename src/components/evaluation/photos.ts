import { device } from '@/platform/device'

export const MOST_PHOTOS = 9

/** Evaluations carry photos on iPhones only. */
export const takesPhotos = () => device.platform === 'ios'
