import { settings } from '@/constants/settings'

/** The address of a tile; a range like {a-d} stands for the hosts that share the work. */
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
  // a drawing would be drawn anew in every frame of a drag
  return picture.src.endsWith('.svg') ? createImageBitmap(picture) : picture
}
