import { asset } from '@/constants/files'
import type { Answer } from './answer'

const fields = new Set([
  ...['pictureUrl', 'previewImage', 'productPic', 'picture'],
  ...['picture1', 'picture2', 'picture3', 'picUrl', 'logoUrl', 'prizePic'],
  ...['validIcon', 'invalidIcon', 'vipBannerUrl', 'cardBg', 'cardTopBg', 'monthlyCardBg', 'homeImg'],
  ...['image', 'imageNight', 'routeImage', 'imageUrl', 'files', 'corn'],
])

/** Completes the pictures of a record and of the records in it: a path stands on the host of the screens' pictures. */
export function completePictures<Sent>(sent: Sent): Sent {
  if (Array.isArray(sent)) return sent.map(completePictures) as Sent
  if (!sent || typeof sent !== 'object') return sent
  const read = ([name, value]: [string, unknown]) => [
    name,
    value && typeof value === 'string' && fields.has(name) ? asset(value) : completePictures(value),
  ]
  return Object.fromEntries(Object.entries(sent).map(read)) as Sent
}

/** An endpoint whose answer names pictures, by whole addresses or by paths. */
export const withPictures =
  <Query, Data>(ask: (query: Query) => Promise<Answer<Data>>) =>
  async (query: Query): Promise<Answer<Data>> => {
    const answer = await ask(query)
    return { ...answer, data: completePictures(answer.data) }
  }
