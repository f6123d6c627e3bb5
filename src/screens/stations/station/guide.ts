import type { GuidePicture } from '@/api/stationRecords'

/** A picture of the way with its caption. */
interface GuideView {
  image: string
  mark: string
}

/** The pictures for the day or the night; where one set is empty the other stands in. */
export function guideViews(items: GuidePicture[], isNight: boolean): GuideView[] {
  const day = items
    .filter(({ image }) => image)
    .map(({ image, mark, markNight }) => ({ image, mark: mark || markNight }))
  const night = items.flatMap(({ imageNight, mark, markNight }) =>
    imageNight ? [{ image: imageNight, mark: markNight || mark }] : [],
  )
  const [wanted, other] = isNight ? [night, day] : [day, night]
  return wanted.length ? wanted : other
}

/** Whether there is anything to choose between. */
export const hasBothSets = (items: GuidePicture[]) =>
  items.some(({ image }) => image) && items.some(({ imageNight }) => imageNight)
