/*
 * Tells a driver that the car is too long or too high for the machine, with a picture and a button
 * that calls the station. The machine's status code picks the notice, and the component renders
 * nothing for the other codes, so a page can pass on whatever status it has.
 */
import { AppImage } from '@/components/pictures/AppImage'
import { asset } from '@/constants/files'
import { MACHINE_CODE as Code } from '@/constants/machine'
import { callStation, hotLineNumber } from '@/models/contact'
import type { StationOfMachine } from '@/models/machineStation'
import styles from './oversize.module.css'

const picture = (name: string) => asset(`/static-web-new/wechat/images/autowash/${name}_20211012.png`)

/**
 * A code needs an entry here to be shown; `Partial` makes the lookup admit that one may be absent.
 */
const notices: Partial<Record<Code, { title: string; text: string; picture: string }>> = {
  [Code.CODE_LONGER]: { title: '车辆超长', text: '您的车辆超长，暂不支持清洗，', picture: picture('long') },
  [Code.CODE_HIGHER]: {
    title: '车辆超高，请退出',
    text: '您的车辆超高，无法通过洗车机，',
    picture: picture('high'),
  },
}

interface OversizeNoticeProps {
  statusCode?: Code
  station?: StationOfMachine
}

export function OversizeNotice({ statusCode, station }: OversizeNoticeProps) {
  // Compared with undefined rather than tested for truth, so that a code of 0 would still be
  // looked up.
  const notice = statusCode === undefined ? undefined : notices[statusCode]
  if (!notice) return null
  return (
    <div className={styles.notice} role="alert">
      <AppImage src={notice.picture} mode="widthFix" />
      <h2>{notice.title}</h2>
      <p>
        {notice.text}
        <br />
        给您带来的不便表示歉意。
      </p>
      <footer>
        如不是该问题，请联系客服申诉
        <button type="button" onClick={() => callStation(station)}>
          {hotLineNumber(station?.factoryDevice.stationNum)}
        </button>
      </footer>
    </div>
  )
}
