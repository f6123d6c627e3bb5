/*
 * Picks the guide's pictures for day or night, and tells which of the two to start with.
 */
import type { GuidePicture } from '@/api/stationRecords'
import { hourInChina } from '@/utils/dates'

interface GuideState {
  pictures: { image: string; mark: string }[]
  isEmpty: boolean
}

export function guideFor(items: GuidePicture[], isNight: boolean, routeImage?: string): GuideState {
  // An item without a caption for the chosen time is left out; the other time's caption isn't
  // borrowed.
  const pictures = items.flatMap(({ image, imageNight, mark, markNight }) => {
    const [picture, text] = isNight ? [imageNight, markNight] : [image, mark]
    return text ? [{ image: picture, mark: text }] : []
  })
  return { pictures, isEmpty: !pictures.length && !routeImage }
}

/**
 * Hours 0 to 5 and 18 to 23 count as night; 6 and 17 are still day.
 */
export const startsAtNight = (items: GuidePicture[], hour = hourInChina()) =>
  (hour < 6 || hour > 17) && items.some(({ markNight }) => markNight)
