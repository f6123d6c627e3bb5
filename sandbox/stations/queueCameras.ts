/*
 * Plays the cameras that look over the stations' forecourts. A client first asks for the capture
 * parameters, then posts their id to get the address of a new still, and then loads that still as
 * an SVG drawn on the spot. The drawing takes its cars from `queueAt`, so picture and queue
 * figures come from the same source. Only stations whose camera is `fine` deliver stills.
 */
import type { Hono } from 'hono'
import type { ICaptureParam } from '../../src/api/stationRecords'
import { hourInChina } from '../../src/utils/dates'
import { car, shapes } from '../orders/washPictures'
import { dateText } from '../service/dates'
import { answer, Refusal } from '../service/envelope'
import { queueAt } from './queues'
import type { Station } from './sites'

const paints = ['#e9ecef', '#c0392b', '#2f6fb5', '#3d434b', '#f2b705', '#8fa3b5', '#2d7d5a']
const kinds = Object.values(shapes)

function forecourt(station: Station, cars: number, time: string) {
  const hour = hourInChina()
  // Hours 6 to 18 count as day, so 18:59 is still light and 19:00 is dark.
  const night = hour < 6 || hour > 18
  const [sky, wall, ground] = night ? ['#28344a', '#4a5568', '#343b46'] : ['#cfe4f3', '#e6ebf0', '#9aa3ad']
  // The first car is the farthest: index 0 stands at 232, 104 with scale 0.72, index 1 at 196, 116
  // with 0.805. Later cars are drawn over earlier ones, so the order makes nearer cars cover those
  // behind.
  const waiting = Array.from({ length: Math.min(cars, 7) }, (_, index) => {
    const scale = 0.72 + index * 0.085
    const [x, y] = [232 - index * 44 + (index % 2) * 8, 104 + index * 12]
    // Steps of 3 through seven paints repeat none within seven cars. Station 102 starts at 102 % 7
    // = 4.
    const paint = paints[(station.id + index * 3) % paints.length]
    return `<g transform="translate(${x} ${y}) scale(${scale.toFixed(2)})"><ellipse cx="61" cy="51" rx="56" ry="5" opacity=".25"/>${car(kinds[(station.id + index) % kinds.length], paint)}</g>`
  })
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 375 216" width="750" height="432" font-family="PingFang SC, Noto Sans CJK SC, sans-serif">
<rect width="375" height="216" fill="${sky}"/>
<path d="M0 66h60V38h44v28h40V50h52v50H0Z" fill="${wall}" opacity=".55"/><path d="M0 96H375V216H0Z" fill="${ground}"/>
<path d="M0 216 190 100M70 216 250 100M375 190 280 100" stroke="#fff" stroke-width="2" stroke-dasharray="14 10" opacity=".5"/>
<path d="M214 40H375V142H214Z" fill="#3f6f9c"/><path d="M206 30H375V46H206Z" fill="#ffd500"/>
<path d="M232 60H352V142H232Z" fill="${night ? '#ffe9a8' : '#dfeefa'}"/><path d="M242 142V70H342V142" fill="none" stroke="#26405c" stroke-width="9"/>
<path d="M256 78v34M276 78v40M296 78v34M316 78v40" stroke="#62b4ea" stroke-width="3" stroke-dasharray="3 6"/>
<text x="290" y="42" font-size="11" font-weight="700" text-anchor="middle" fill="#333">自动洗车</text>
${waiting.join('')}
<path d="M0 198H375V216H0Z" opacity=".45"/><g font-size="10" fill="#fff"><text x="10" y="211">${station.name}</text><text x="365" y="211" text-anchor="end">${time}</text></g></svg>`
}

/** Each request for a picture takes a new one. */
export function addQueueCameras(app: Hono, find: (id: unknown) => Station | undefined) {
  // Shared by the stations and raised before use, so each new address differs from earlier ones
  // and from the `0.svg` in `cameraOf`.
  let stills = 0

  app.get('/factory/factoryDeviceCamera/getCaptureParam', context => {
    const station = find(context.req.query('factoryId'))
    return answer(context, station ? cameraOf(station) : null)
  })
  app.post('/channel/capture/app/getPicUrlForApp', async context => {
    const { id, cameraType } = await context.req.json<ICaptureParam>()
    // Undoes the offset added in `cameraOf`: camera 40102 belongs to station 102.
    const station = find(Number(id) - 40_000)
    if (station?.camera !== 'fine') throw new Refusal('摄像头离线')
    stills++
    return answer(context, { id, cameraType, picUrl: `/cameras/${station.id}/${stills}.svg` })
  })
  app.get('/cameras/:id/:still{[0-9]+\\.svg}', context => {
    const station = find(context.req.param('id'))
    if (station?.camera !== 'fine') return context.notFound()
    const time = dateText()
    const drawing = forecourt(station, queueAt(station), time)
    return context.body(drawing, 200, { 'content-type': 'image/svg+xml' })
  })
}

/**
 * A `broken` camera still gets parameters, but its image address answers with "not found".
 */
export const cameraOf = ({ id, camera }: Station): ICaptureParam | null =>
  camera === 'none' ? null : { id: String(40_000 + id), cameraType: 2, camera1Image: `/cameras/${id}/0.svg` }
