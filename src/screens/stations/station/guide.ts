import type { GuidePicture } from '@/api/stationRecords'

interface GuideView {
  image: string
  mark: string
}

/** If there are only pictures for the day, or only for the night, they are shown at any time. */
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

export const hasBothSets = (items: GuidePicture[]) =>
  items.some(({ image }) => image) && items.some(({ imageNight }) => imageNight)
