/*
 * Keeps one car in each machine's bay and answers the calls that recognise its plate. Requests
 * name a machine by any id that find accepts, and carAt then gives the car, which is the same
 * mutable object for all callers. The camera call depends on whether the plate is visible, while
 * the photo call depends on whether a photo was sent.
 */
import type { Context, Hono } from 'hono'
import type { CameraRecord, SentCar } from '../../src/api/plates'
import { answer, Refusal } from '../service/envelope'
import type { Machine, Machines } from './machines'

interface BayCar {
  plate: string
  name: string
  colour: string
  year?: string
  /** Whether the bay's camera can read the plate. The driver's own photo always shows it. */
  visible: boolean
}

/**
 * Keyed by device number. Each machine needs an entry, because carAt casts its result and a
 * missing car would fail where its plate is read.
 */
const cars: Record<string, BayCar> = {
  '3001': { plate: '浙A36K7M', name: '大众 朗逸', colour: '白色', visible: true },
  '3002': { plate: '浙AD52816', name: '比亚迪 宋PLUS', colour: '灰色', visible: true },
  '3003': { plate: '浙B8Q625', name: '丰田 凯美瑞', colour: '黑色', visible: true },
  '3101': { plate: '浙A7T093', name: '本田 CR-V', colour: '红色', visible: true },
  '3102': { plate: '浙A9M317', name: '吉利 星越', colour: '银色', visible: true },
  '3103': { plate: '浙A2R658', name: '大众 途观', colour: '白色', visible: true },
  '3201': { plate: '浙AF60231', name: '特斯拉 Model Y', colour: '蓝色', visible: true },
  '3202': { plate: '浙AD19077', name: '小鹏 G6', colour: '灰色', visible: true },
  '3301': { plate: '浙A36K7M', name: '大众 朗逸', colour: '白色', visible: true },
  '3401': { plate: '浙A36K7M', name: '大众 朗逸', colour: '白色', visible: true },
}

/**
 * These leave out the plate, so laying one over a bay's car changes the model and year but keeps
 * the plate.
 */
export const riskyCars: Record<string, Partial<BayCar>> = {
  new: { name: '大众 朗逸', year: '2023-04' },
  old: { name: '大众 桑塔纳', year: '2011-08' },
  pickup: { name: '长城 风骏皮卡', year: '2024-01' },
}

/**
 * Station ids, not machine ids.
 */
const WITHOUT_CAMERAS = [21140]

export function addPlates(app: Hono, { find }: Machines) {
  // Each car is copied, so changes made to a bay's car don't reach the table above.
  const inBay = new Map(Object.entries(cars).map(([deviceNo, car]) => [deviceNo, { ...car }]))
  const carAt = ({ deviceNo }: Machine) => inBay.get(deviceNo) as BayCar

  // Answers true unless the station is listed. A missing factoryId becomes NaN, which isn't in the
  // list, so it also gives true.
  app.get('/factory/factory/checkFactoryNeedLPR', context =>
    answer(context, !WITHOUT_CAMERAS.includes(Number(context.req.query('factoryId')))),
  )

  // Both camera paths end here, and an unknown machine gives null rather than a refusal.
  const camera = (context: Context, key?: string) => {
    const machine = find(key)
    return answer(
      context,
      machine
        ? ({ deviceSerial: `CAM${machine.deviceNo}`, channelNo: 1, factoryDeviceId: machine.id } satisfies CameraRecord)
        : null,
    )
  }
  const cameras = '/factory/factoryDeviceCamera'
  app.get(`${cameras}/getCameraInfoByFactoryDeviceId`, context => camera(context, context.req.query('factoryDeviceId')))
  app.get(`${cameras}/getCameraInfoByDeviceNo`, context => camera(context, context.req.query('deviceNo')))

  app.post('/channel/recognition/captureAndRecognitionSyn', async context => {
    const { factoryDeviceId } = await context.req.json<CameraRecord>()
    const machine = find(factoryDeviceId)
    const car = machine && carAt(machine)
    // One check covers both an unknown machine, where car is undefined, and a plate the camera
    // can't read.
    if (!car?.visible) throw new Refusal('未识别到车牌')
    return answer(context, {
      carPlateNumber: car.plate,
      carName: car.name,
      carColor: car.colour,
      carYear: car.year ?? '2023',
      imgUrl: '/wash/photos/before.svg',
    } satisfies SentCar)
  })
  app.post('/channel/carPlateRecognition/recognitionV2', async context => {
    const { factoryDeviceId, imgUrl } = await context.req.json()
    const machine = find(factoryDeviceId)
    // The visible flag isn't consulted here. The photo's address only has to be present; the plate
    // comes from the machine's bay, whatever the picture shows.
    if (!machine || !imgUrl) throw new Refusal('车牌识别失败，请重新拍照')
    return answer(context, { carPlateNumber: carAt(machine).plate })
  })

  return { carAt }
}

export type Plates = ReturnType<typeof addPlates>
