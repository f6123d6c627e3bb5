/*
 * Draws two cards about a station. StationFacts shows its name, services, parking and address, and
 * the address box doubles as a button that calls the given navigate. Hours shows the opening times
 * or the text that replaces them, along with the pause of the dryers. Neither keeps any state, so
 * both follow the props alone.
 */
import { IconBuildingStore, IconClock, IconMapPin, IconParking } from '@tabler/icons-react'
import type { StationDetail, StationOpenInfo } from '@/api/stationRecords'
import { Card } from '@/components/parts/Card'
import { Tag } from '@/components/parts/Tag'
import type { Closure } from '@/components/station/closure'
import { KindTag } from '@/components/station/KindTag'
import { sinceMaintenance } from '@/components/station/maintenance'
import { enum_status } from '@/constants/station'
import { formatDistance } from '@/utils/format'
import { openingRows } from '@/utils/openingHours'
import styles from './wayThere.module.css'

/**
 * The longest address shown whole, in characters: 24 stay as they are, while 25 are cut to the
 * first 24 with '...' added.
 */
const ADDRESS = 24

interface StationFactsProps {
  station: StationDetail
  info?: StationOpenInfo | null
  /** In metres. */
  distance?: number | null
  /** Drivers who come from a partner aren't told which stations are run by franchisees. */
  isPartnerLink: boolean
  navigate: () => void
}

export function StationFacts({ station, info, distance, isPartnerLink, navigate }: StationFactsProps) {
  // The parking text is the second piece of descText1 when split at '+': 'a+b' gives 'b'. Without
  // such a piece the driver is told to ask on site.
  const { name, factoryType, businessCategoryName, appFactoryDescVO } = station
  const address = station.address || '-'
  const age = sinceMaintenance(station.lastMaintenanceDays)
  // Services are listed only while the status is opening. In other states, or before info has
  // arrived, the row of tags stays empty.
  const services = station.status === enum_status.opening ? info?.factoryDeviceGoods?.goodsSkuVOs : undefined
  return (
    <Card>
      <h2 className={styles.name}>
        <KindTag factoryType={isPartnerLink ? 1 : factoryType} />
        {name}
      </h2>
      <div className={styles.services}>
        {services?.map(({ carWashMode, factoryPrice }) => (
          <Tag key={`${carWashMode} ${factoryPrice}`}>
            {carWashMode || '智能洗车'}(￥{factoryPrice})
          </Tag>
        ))}
      </div>
      <div className={styles.boxes}>
        <div>
          {age && <b>上次保养: {age}</b>}
          <span>
            <IconBuildingStore stroke={1.5} aria-hidden />
            {businessCategoryName}
          </span>
          <span>
            <IconParking stroke={1.5} aria-hidden />
            {appFactoryDescVO?.descText1?.split('+')[1] || '停车费详询现场'}
          </span>
        </div>
        <button type="button" onClick={navigate}>
          <b>{address.length > ADDRESS ? `${address.slice(0, ADDRESS)}...` : address}</b>
          <span>
            <IconMapPin stroke={1.5} aria-hidden />
            距你距离{distance ? formatDistance(distance) : '--'}
          </span>
        </button>
      </div>
    </Card>
  )
}

interface HoursProps {
  info: StationOpenInfo
  closure?: Closure
  dryPause: string
}

/**
 * A station that opens soon gets just that notice, even if it has rows. Otherwise its rows are
 * shown, or a line that refers to the site if there are none. The pause of the dryers is
 * independent of these cases and appears whenever dryPause isn't empty.
 */
export function Hours({ info, closure, dryPause }: HoursProps) {
  const rows = openingRows(info.openTimeList)
  return (
    <Card title="营业时间">
      {closure?.kind === 'soon' && <p>即将开业，敬请期待</p>}
      {closure?.kind !== 'soon' &&
        rows.map(({ days, times }) => (
          <p key={days} className={styles.hours}>
            <IconClock stroke={1.5} aria-hidden />
            {days} {times.join(' ')}
          </p>
        ))}
      {closure?.kind !== 'soon' && !rows.length && <p>以现场为准</p>}
      {dryPause && <p className={styles.pause}>避免噪音扰民，本站{dryPause}暂停风干</p>}
    </Card>
  )
}
