/*
 * Sets the photo limit and offers photos only on iOS.
 */
import { device } from '@/platform/device'

export const MOST_PHOTOS = 9

export const takesPhotos = () => device.platform === 'ios'
