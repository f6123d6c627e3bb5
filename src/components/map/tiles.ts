import { settings } from '@/constants/settings'

/** A range such as {a-d} in the template stands for several hosts that share the requests. */
const tileAddress = (template: string, z: number, x: number, y: number) =>
  template
    .replace(/\{(.)-(.)\}/, (_, first: string, last: string) => {
      const hosts = last.charCodeAt(0) - first.charCodeAt(0) + 1
      return String.fromCharCode(first.charCodeAt(0) + ((x + y) % hosts))
    })
    .replace('{z}', String(z))
    .replace('{x}', String(x))
    .replace('{y}', String(y))

export async function loadTile(z: number, x: number, y: number) {
  const picture = new Image()
  picture.src = tileAddress(settings.mapTiles, z, x, y)
  await picture.decode()
  // browsers would render an SVG picture anew in each frame of a drag
  return picture.src.endsWith('.svg') ? createImageBitmap(picture) : picture
}
