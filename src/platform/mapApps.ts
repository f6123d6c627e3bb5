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

/** Driving directions in each app that can give them, the preferred one first. */
function directionsTo({ latitude, longitude, name }: Target) {
  const { bd_lat, bd_lng } = GPS.gaoDeToBaidu(latitude, longitude)
  const place = encodeURIComponent(name)
  const baidu = `map/direction?origin=&destination=${bd_lat},${bd_lng}&mode=driving&coord_type=bd09&src=washCar`
  const amap = `navi?sourceApplication=washCar&poiname=${place}&lat=${latitude}&lon=${longitude}&dev=0`
  return device.platform === 'ios'
    ? [
        `baidumap://${baidu}`,
        `iosamap://${amap}`,
        `https://maps.apple.com/?ll=${latitude},${longitude}&q=${place}&dirflg=d`,
      ]
    : [`bdapp://${baidu}`, `androidamap://${amap}`]
}

/** The browser opens one app for each tap, so the driver chooses which. */
const askForApp = ([baidu, amap]: string[]) =>
  new Promise<string | undefined>(resolve =>
    showModal({
      title: '选择地图',
      content: '用哪个地图导航？',
      cancelText: '高德地图',
      confirmText: '百度地图',
      complete: ({ confirm, dismissed }) => resolve(dismissed ? undefined : confirm ? baidu : amap),
    }),
  )

/** For a browser, which can't tell what the phone has: an app that opens hides the page. */
async function openByTrying(links: string[]) {
  // an iPhone complains about every app that it lacks, but always has its own map
  const certain = links.find(link => link.startsWith('https:'))
  if (certain) {
    openLink(certain)
    return true
  }
  const link = await askForApp(links)
  if (!link) return true
  const endLoading = showLoading()
  openLink(link)
  await new Promise(resolve => setTimeout(resolve, APP_START))
  endLoading()
  return document.hidden
}

async function openFirst(links: string[]) {
  const answers = await Promise.all(links.map(native.map.canOpen)).catch(() => undefined)
  if (!answers) return openByTrying(links)
  const link = links.find((_, index) => answers[index])
  if (link) openLink(link)
  return !!link
}

/** Takes the driver to a place with the first navigation app that the phone has. */
export async function openLocation(target: Target) {
  if (!(await openFirst(directionsTo(target)))) showModal('未识别到百度地图或高德地图，请先下载！')
}
