import type { GuidePicture } from '@/api/stationRecords'
import { hourInChina } from '@/utils/dates'

interface GuideState {
  pictures: { image: string; mark: string }[]
  /** Neither pictures nor a way to the station. */
  isEmpty: boolean
}

/** The guide shows only pictures with a caption for the time of the day. */
export function guideFor(items: GuidePicture[], isNight: boolean, routeImage?: string): GuideState {
  const pictures = items.flatMap(({ image, imageNight, mark, markNight }) => {
    const [picture, text] = isNight ? [imageNight, markNight] : [image, mark]
    return text ? [{ image: picture, mark: text }] : []
  })
  return { pictures, isEmpty: !pictures.length && !routeImage }
}

/** By night the pictures of the night come first, where there are any. */
export const startsAtNight = (items: GuidePicture[], hour = hourInChina()) =>
  (hour < 6 || hour > 17) && items.some(({ markNight }) => markNight)
