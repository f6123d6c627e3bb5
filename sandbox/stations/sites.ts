/*
 * Defines what a station is and builds the sandbox's stations from a compact table. A row gives
 * id, name, address and position, and its last part overrides the usual values with named presets
 * for hours and work states. `allStations` turns the rows into full objects, while `crowd`
 * computes any number of extra stations around a centre. Other code derives services, ratings and
 * guides from the id, so a new id changes more than the lookup.
 */
import type { OpeningEntry } from '../../src/utils/openingHours'

export interface Station {
  id: number
  name: string
  address: string
  lat: number
  lng: number
  status: number
  /**
   * 0 is normal work. Any other value empties the queue in `queueAt`, and some have their own text
   * in `openText`.
   */
  workStatus: number
  /** 0 means franchise. */
  factoryType: number
  /** `broken`: the service names a picture that doesn't exist. */
  camera: 'fine' | 'none' | 'broken'
  /**
   * Several entries can cover the same day, as with a break at noon.
   */
  hours: OpeningEntry[]
  /** The station can't dry cars between these times. */
  dryPause?: [start: string, end: string]
  /**
   * Days since the last maintenance, as sent in the station detail.
   */
  maintained: number
  /**
   * Sent as a tip only while `workStatus` isn't 0.
   */
  notice?: string
}

const span = (startTime: string, endTime: string, week = '1,2,3,4,5,6,7'): OpeningEntry => ({
  week,
  startTime,
  endTime,
})

const dayAndNight = [span('00:00', '24:00')]
/**
 * An end earlier than the start means the station closes after midnight.
 */
const untilTwo = [span('08:00', '02:00')]
const daytime = [span('07:00', '22:00')]
const withBreak = [span('07:30', '12:00'), span('13:30', '21:00')]
const longerWeekends = [span('08:00', '20:00', '1,2,3,4,5'), span('07:00', '23:00', '6,7')]

const maintenance = { workStatus: 3, notice: '洗车机例行保养，预计今天 18:00 恢复' }
const manual = { workStatus: 4 }
const closed = { workStatus: 9, notice: '本站已停止营业，请前往附近站点' }
const frost = { workStatus: 21, notice: '气温过低，为保护车漆暂停洗车' }
/**
 * Both values belong together: favourites send `status` as it is, while the records in
 * stationRecords derive it from `workStatus` 20.
 */
const soon = { status: 1000, workStatus: 20 }
const franchise = { factoryType: 0 }

type Site = [id: number, name: string, address: string, lat: number, lng: number, more?: Partial<Station>]

const sites: Site[] = [
  [101, '滨江江南大道站', '滨江区江南大道 480 号', 30.2092, 120.2121, { dryPause: ['22:00', '06:00'] }],
  [102, '钱江新城站', '上城区富春路 701 号', 30.2489, 120.2105, { hours: untilTwo }],
  [103, '萧山机场路站', '萧山区机场路 1288 号', 30.2275, 120.3411, { factoryType: 0 }],
  [21140, '西溪湿地旗舰站', '西湖区文二西路 803 号', 30.2766, 120.0642, { hours: dayAndNight }],

  [104, '庆春广场站', '上城区庆春东路 66 号地下一层', 30.2581, 120.2043, { hours: withBreak }],
  [105, '凤起东路站', '上城区凤起东路 358 号', 30.2642, 120.2151, franchise],
  [106, '四季青站', '上城区清泰东街 29 号', 30.2527, 120.1961, { camera: 'none' }],
  [107, '近江家园站', '上城区之江路 928 号近江家园三园北门', 30.2413, 120.1922, { hours: longerWeekends }],
  [108, '望江门站', '上城区望江东路 118 号', 30.2386, 120.1836, maintenance],
  [109, '城站广场站', '上城区环城东路 1 号停车楼 B2 层', 30.2447, 120.1795, { camera: 'broken' }],
  [110, '彭埠立交站', '上城区彭埠街道建华路 21 号', 30.2836, 120.2264, { ...franchise, hours: dayAndNight }],
  [111, '火车东站西广场站', '上城区新风路 198 号', 30.2902, 120.2101, { hours: dayAndNight }],
  [112, '艮山西路站', '上城区艮山西路 132 号', 30.2775, 120.1968, manual],
  [113, '三里亭站', '上城区机场路一巷 8 号', 30.2889, 120.1904, closed],
  [114, '九堡客运中心站', '上城区九环路 3 号', 30.3041, 120.2598, franchise],
  [115, '下沙大学城站', '钱塘区学源街 158 号', 30.3124, 120.3457, { hours: longerWeekends }],
  [116, '金沙湖站', '钱塘区金沙大道 560 号', 30.3087, 120.3192],
  [117, '武林广场站', '拱墅区体育场路 229 号', 30.2738, 120.1659, { hours: withBreak }],
  [118, '朝晖六区站', '拱墅区朝晖路 201 号', 30.2842, 120.1702, { ...franchise, camera: 'none' }],
  [119, '大关站', '拱墅区上塘路 333 号', 30.3005, 120.1571],
  [120, '拱宸桥站', '拱墅区台州路 18 号', 30.3196, 120.1418, { hours: dayAndNight }],
  [121, '祥符站', '拱墅区莫干山路 1418 号', 30.3247, 120.1132, franchise],
  [122, '城西银泰站', '拱墅区丰潭路 380 号地下停车场 D 区', 30.2974, 120.1083, { hours: daytime }],
  [123, '黄龙体育中心站', '西湖区黄龙路 1 号', 30.2689, 120.1318, soon],
  [124, '文三路站', '西湖区文三路 478 号', 30.2779, 120.1247],
  [125, '古墩路站', '西湖区古墩路 673 号', 30.2913, 120.0891, { maintained: 71 }],
  [126, '浙大紫金港站', '西湖区余杭塘路 866 号', 30.3017, 120.0796, { ...franchise, hours: longerWeekends }],
  [127, '留下站', '西湖区西溪路 812 号', 30.2467, 120.0573, frost],
  [128, '转塘站', '西湖区象山路 2 号', 30.1655, 120.0743, { maintained: 0 }],
  [129, '未来科技城站', '余杭区文一西路 969 号', 30.2836, 120.0117, { hours: dayAndNight }],
  [130, '海创园站', '余杭区良睦路 1399 号', 30.2905, 119.9984, franchise],
  [131, '滨江星光大道站', '滨江区江南大道 228 号', 30.2061, 120.2046, { hours: untilTwo }],
  [132, '滨江区政府站', '滨江区泰安路 200 号', 30.2031, 120.2139, { camera: 'none' }],
  [133, '长河站', '滨江区长江路 336 号', 30.1894, 120.1951, { ...franchise, maintained: 190 }],
  [134, '浦沿站', '滨江区东信大道 66 号', 30.1727, 120.1629, maintenance],
  [135, '奥体中心站', '滨江区飞虹路 3 号 P2 停车场', 30.2267, 120.2331, { dryPause: ['21:30', '07:00'] }],
  [136, '西兴站', '滨江区西兴路 1819 号', 30.1928, 120.2247],
  [137, '萧山城厢站', '萧山区市心中路 298 号', 30.1683, 120.2628, { hours: daytime }],
  [138, '萧山北干站', '萧山区金城路 471 号', 30.1867, 120.2684, franchise],
  [139, '钱江世纪城站', '萧山区市心北路 857 号', 30.2296, 120.2557, soon],
  [140, '建设一路站', '萧山区建设一路 66 号', 30.2164, 120.2641, { hours: withBreak }],
  [141, '宁围站', '萧山区利一路 128 号', 30.2089, 120.2795, manual],
  [142, '新街站', '萧山区新塘路 1021 号', 30.1982, 120.3064, franchise],
  [143, '瓜沥站', '萧山区航坞路 339 号', 30.1769, 120.4283, { camera: 'broken', maintained: 44 }],
  [144, '国际机场 P5 站', '萧山区空港大道 15 号 P5 停车楼', 30.2351, 120.4262, { hours: dayAndNight }],
  [145, '临平南站', '临平区迎宾路 355 号', 30.4102, 120.2961],
  [146, '良渚站', '余杭区古墩路 2058 号', 30.3721, 120.0418, { ...franchise, maintained: 12 }],

  [301, '苏州园区星湖街站', '苏州市工业园区星湖街 328 号', 31.2989, 120.7312, { hours: dayAndNight }],
  [302, '上海虹桥枢纽站', '上海市闵行区申贵路 1500 号', 31.1943, 121.3214, franchise],
  [303, '宁波东部新城站', '宁波市鄞州区海晏北路 565 号', 29.8679, 121.6201],
  [304, '绍兴柯桥站', '绍兴市柯桥区金柯桥大道 1228 号', 30.0821, 120.4954, maintenance],
]

/**
 * `as const` keeps `camera` as the literal 'fine'; widened to string it wouldn't fit `Station`.
 */
const usual = { status: 2000, workStatus: 0, factoryType: 1, camera: 'fine', hours: daytime, maintained: 9 } as const

/**
 * The row's own values come last and so win: station 128 keeps its `maintained` of 0 instead of 9.
 * Each call makes new objects, so changing a station's state leaves the table alone, but the
 * `hours` arrays are shared.
 */
export const allStations = (): Station[] =>
  sites.map(([id, name, address, lat, lng, more]) => ({ id, name, address, lat, lng, ...usual, ...more }))

/** Stations with an id from here on only fill the map. */
export const CROWD = 500_000

export const crowd = (count: number): Station[] =>
  Array.from({ length: count }, (_, index) => {
    // Places the stations on a spiral. The fixed turn of about 137.5 degrees keeps neighbours
    // apart, and the square root spreads them evenly over the area: of 100 stations, the first has
    // reach 0.1, the 25th 0.5 and the last 1.
    const [angle, reach] = [index * 2.39996, Math.sqrt((index + 1) / count)]
    // The order of the spreads settles overlaps. Index 11 is under maintenance and 17 opens soon;
    // 0 and 187 match both, so they open soon but keep the maintenance notice. A test that fails
    // spreads `false`, which adds nothing.
    return {
      id: CROWD + index,
      name: `社区洗车 ${index + 1} 号站`,
      address: `社区路 ${index * 2 + 1} 号`,
      lat: 30.245853 + Math.sin(angle) * reach * 0.12,
      lng: 120.209947 + Math.cos(angle) * reach * 0.16,
      ...usual,
      factoryType: index % 3,
      ...(index % 11 === 0 && maintenance),
      ...(index % 17 === 0 && soon),
    }
  })
