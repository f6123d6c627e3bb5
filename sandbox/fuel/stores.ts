/*
 * Serves a fixed set of stations as a list and one by one, with the distance from the caller's
 * position worked out for each request. seenFrom reads the position from the query and returns a
 * function that turns a stored station into the record sent. The list call first filters by fuel
 * grade and then sorts by that distance.
 */
import type { Hono } from 'hono'
import type { SentRefuelStore } from '../../src/api/refuelStores'
import { getFlatternDistance } from '../../src/utils/gps'
import { SiteRefusal, siteAnswer } from '../service/siteEnvelope'

const red = (tagName: string) => ({ tagName, tagStyle: 'LINEAR_RED' })
const gray = (tagName: string) => ({ tagName, tagStyle: 'LINEAR_GRAY' })
const plain = (tagName: string) => ({ tagName, tagStyle: 'PLAIN' })

/**
 * Shared by the stations that spread it. The picture names are keys of storePhotos, so both places
 * must change together.
 */
const guide = {
  imageUrl: 'fuelDay1,fuelDay2,fuelDay3',
  imageUrlNight: 'fuelNight1,fuelNight2,fuelNight3',
  mark: '从江晖路入口进站，靠右行驶;看到蓝色机械臂后，停入1号加油位',
  markNight: '从亮灯的入口进站，靠右行驶;跟随地面灯带，停入1号加油位',
}

/**
 * distance is left out because it depends on who asks; grades serves only the filter and is not
 * sent.
 */
interface Store extends Omit<SentRefuelStore, 'distance'> {
  grades: string[]
}

const site = { provinceName: '浙江省', cityName: '杭州市' }

/**
 * Fields written after ...guide replace its values, as imageUrlNight does for station 361, while
 * 363 goes without a guide. Coordinates and hours are numbers in some rows and text in others, so
 * convert them before calculating.
 */
const stores: Store[] = [
  {
    ...site,
    ...guide,
    id: 360,
    storeName: '滨江江晖路加油站',
    countyName: '滨江区',
    address: '江晖路 1188 号',
    latitude: 30.2081,
    longitude: '120.2148',
    businessStartTimeSimple: 0,
    businessEndTimeSimple: 2359,
    tagList: [red('95# 每升降 0.3 元'), plain('机器人加油'), plain('加油卡')],
    homeTip: '今天 95# 每升优惠 0.3 元',
    reminder: '进站后请减速慢行\n加油时请留在车内，关好车窗\n请勿在加油区使用明火',
    grades: ['92', '95', '98'],
  },
  {
    ...site,
    ...guide,
    id: 361,
    storeName: '钱江世纪城加油站',
    countyName: '萧山区',
    address: '市心北路 1029 号',
    latitude: 30.2304,
    longitude: 120.2592,
    businessStartTimeSimple: '600',
    businessEndTimeSimple: '2200',
    tagList: [plain('机器人加油'), plain('便利店')],
    imageUrlNight: '',
    grades: ['92', '95'],
  },
  {
    ...site,
    ...guide,
    id: 362,
    storeName: '下沙大学城北加油站',
    countyName: '钱塘区',
    address: '文渊北路 300 号，大学城北地铁站 C 口向东 200 米',
    latitude: 30.3199,
    longitude: 120.3501,
    businessStartTimeSimple: 1800,
    businessEndTimeSimple: 600,
    tagList: [gray('夜间站'), plain('机器人加油')],
    reminder: '仅夜间开放机器人加油',
    grades: ['92', '95', '98'],
  },
  {
    ...site,
    id: 363,
    storeName: '西溪湿地加油站',
    countyName: '西湖区',
    address: '文二西路 818 号',
    latitude: 30.2771,
    longitude: 120.0611,
    grades: ['92'],
  },
]

export function addStoreCalls(app: Hono) {
  // Reads the position once and returns a function for single stations, which fits both map in the
  // list and a direct call for one.
  function seenFrom(query: Record<string, string>) {
    const [latitude, longitude] = [Number(query.latitude), Number(query.longitude)]
    return ({ grades: _, ...store }: Store): SentRefuelStore => {
      const metres = getFlatternDistance(latitude, longitude, Number(store.latitude), Number(store.longitude))
      // Rounds to whole metres before dividing, so 1234.6 metres become 1.235 kilometres.
      return { ...store, distance: Math.round(metres) / 1000 }
    }
  }

  app.get('/station/getStoreInfoPage', context => {
    // "92,98" asks for stations that sell both, here 360 and 362. Without the parameter no grade
    // is wanted and every station passes.
    const wanted = (context.req.query('oilProductNum') ?? '').split(',').filter(Boolean)
    // filter makes a new array, so the sort does not disturb the order of stores. Sorting has to
    // follow map, which adds the distance.
    const list = stores
      .filter(({ grades }) => wanted.every(grade => grades.includes(grade)))
      .map(seenFrom(context.req.query()))
      .sort((one, other) => Number(one.distance) - Number(other.distance))
    return siteAnswer(context, { list: list.length ? list : null })
  })
  app.get('/station/getStoreInfo', context => {
    // The query gives text and the ids are numbers, hence the conversion; without it nothing would
    // match.
    const store = stores.find(({ id }) => String(id) === context.req.query('storeId'))
    if (!store) throw new SiteRefusal('站点不存在')
    return siteAnswer(context, seenFrom(context.req.query())(store))
  })
}
