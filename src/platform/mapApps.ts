import { GPS } from '@/utils/gps'
import { device } from './device'
import { showLoading, showModal } from './dialogs'
import { openLink } from './links'
import { native } from './native'

interface Target {
  latitude: number
  longitude: number
  name: string
}

const APP_START = 1200

interface MapApp {
  name: string
  link: string
}

function directionsTo({ latitude, longitude, name }: Target): MapApp[] {
  const { bd_lat, bd_lng } = GPS.gaoDeToBaidu(latitude, longitude)
  const place = encodeURIComponent(name)
  const isApple = device.platform === 'ios'
  const baidu = `map/direction?origin=&destination=${bd_lat},${bd_lng}&mode=driving&coord_type=bd09&src=washCar`
  const amap = `navi?sourceApplication=washCar&poiname=${place}&lat=${latitude}&lon=${longitude}&dev=0`
  const apple = `https://maps.apple.com/?ll=${latitude},${longitude}&q=${place}&dirflg=d`
  return [
    { name: '百度地图', link: `${isApple ? 'baidumap' : 'bdapp'}://${baidu}` },
    { name: '高德地图', link: `${isApple ? 'iosamap' : 'androidamap'}://${amap}` },
    ...(isApple ? [{ name: '苹果地图', link: apple }] : []),
  ]
}

/** A browser opens only one app for each tap, so the driver chooses. */
const askForApp = ([baidu, amap]: MapApp[]) =>
  new Promise<MapApp | undefined>(resolve =>
    showModal({
      title: '选择地图',
      content: '用哪个地图导航？',
      cancelText: amap?.name,
      confirmText: baidu?.name,
      complete: ({ confirm, dismissed }) => resolve(dismissed ? undefined : confirm ? baidu : amap),
    }),
  )

/** A browser can't tell which apps the phone has. It can only try: when an app opens, the page is hidden. */
async function openByTrying(apps: MapApp[]) {
  // an iPhone shows an error for each app that it lacks, but it always has its own map
  const certain = apps.find(({ link }) => link.startsWith('https:'))
  if (certain) openLink(certain.link)
  const app = certain ? undefined : await askForApp(apps)
  if (!app) return []
  const endLoading = showLoading()
  openLink(app.link)
  await new Promise(resolve => setTimeout(resolve, APP_START))
  endLoading()
  return document.hidden ? [] : [app]
}

async function openFirst(apps: MapApp[]) {
  const answers = await Promise.all(apps.map(({ link }) => native.map.canOpen(link))).catch(() => undefined)
  if (!answers) return openByTrying(apps)
  const app = apps.find((_, index) => answers[index])
  if (!app) return apps.slice(0, 2)
  openLink(app.link)
  return []
}

export async function openLocation(target: Target) {
  const missing = (await openFirst(directionsTo(target))).map(({ name }) => name)
  if (missing.length) showModal(`未识别到${missing.join('或')}，请先下载！`)
}
