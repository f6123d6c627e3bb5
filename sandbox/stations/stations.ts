/*
 * Sets up the sandbox's wash stations around one array of them. The favourites, the station calls
 * and the queue cameras get that array or `find`, a lookup into it, so the desk's switches edit it
 * in place: a new array would not reach them. The favourites are registered first, because the
 * station calls need their `isFavourite`.
 */
import type { Hono } from 'hono'
import type { Desk } from '../desk/desk'
import { html } from '../desk/html'
import { known } from '../desk/input'
import type { Users } from '../people/users'
import { addFavourites } from './favourites'
import { addQueueCameras } from './queueCameras'
import { allStations, CROWD, crowd, type Station } from './sites'
import { addStationCalls } from './stationCalls'
import { addStationPictures } from './stationPictures'

export type { Station }

const MANY = 500

/**
 * Keyed by the numeric state written as text. The same table names a state in the panel and offers
 * the choices of the `set` switch.
 */
const workStates: Record<string, string> = {
  0: '营业',
  3: '维护',
  4: '人工服务',
  9: '停止营业',
  20: '即将开业',
  21: '低温停业',
}
const cameraStates = { fine: '摄像头正常', broken: '摄像头故障', none: '没有摄像头' }

/** No screen of the app leads to these addresses: drivers get them in a chat, a message or on a partner's page. */
const links = {
  站点导航: '/subPackageFactory/pages/factoryNavigation?factoryId=101',
  '站点导航（合作方）': '/subPackageFactory/pages/factoryNavigation?factoryId=105&source=shell',
  活动站点地图: '/pages/homepage/mapNav?activity19=true&groupId=2',
  带活动弹窗的地图: '/pages/homepage/mapNav?showAct=true',
  暂停服务的站点: '/subPackageFactory/pages/factoryNavigation?factoryId=108',
}

export function addStations(app: Hono, desk: Desk, users: Users) {
  const stations = allStations()
  // Ids are compared as text, so 102 and '102' find the same station. Gives undefined when there
  // is none.
  const find = (id: unknown) => stations.find(station => String(station.id) === String(id))

  const { isFavourite } = addFavourites(app, users, stations)
  addStationCalls(app, { users, stations, find, isFavourite })
  addQueueCameras(app, find)
  addStationPictures(app)

  desk.addPanel('stations', {
    title: '洗车站',
    state: () => ({
      数量: stations.length,
      特殊状态: stations
        .filter(({ id, workStatus, camera }) => id < CROWD && (workStatus || camera !== 'fine'))
        .map(
          ({ id, name, workStatus, camera }) => `${id} ${name}（${workStates[workStatus]}，${cameraStates[camera]}）`,
        ),
    }),
    switches: {
      set: {
        label: '设置营业状态',
        fields: { id: '102', workStatus: workStates },
        // The field hands over a key of `workStates`, which is text. Without `Number`, '0' would
        // be truthy, and the panel would list an open station as a special one.
        run: ({ id, workStatus }) => void Object.assign(known(find(id), id), { workStatus: Number(workStatus) }),
      },
      camera: {
        label: '设置排队摄像头',
        fields: { id: '102', camera: cameraStates },
        run: ({ id, camera }) => void Object.assign(known(find(id), id), { camera }),
      },
      many: {
        label: `补足到 ${MANY} 个站点`,
        // With 12 stations this adds 488. With 500 or more it adds none, so pressing it twice does
        // no harm.
        run: () => void stations.push(...crowd(Math.max(0, MANY - stations.length))),
      },
      few: {
        label: '恢复原来的站点',
        // The filter has run before `splice` empties the array, so the kept stations go back into
        // the same array object.
        run: () => void stations.splice(0, stations.length, ...stations.filter(({ id }) => id < CROWD)),
      },
    },
  })

  desk.addPanel('stationLinks', {
    title: '站点链接',
    state: () => links,
    view: () =>
      Object.entries(links)
        .map(([name, link]) => html`<a href="/#${link}" target="_blank">${name}</a>`)
        .join(' · '),
  })

  return { stations }
}
