/*
 * Lists what a membership gives and where it can be used. The benefits are a constant list,
 * filtered for cards that cover one car, and the station row opens the map of stations for the
 * product's right.
 */
import { IconCalendarCheck, IconCar, IconChevronRight, IconDroplet, IconMapPin } from '@tabler/icons-react'
import type { NearestStation } from '@/api/mall'
import { Card } from '../parts/Card'
import styles from './merchant.module.css'
import { openRightMap } from './rightMap'

/**
 * Both the title shown and the value that the filter compares, so a change of wording can't
 * separate the two.
 */
const TWO_CARS = '一卡双车用'

/**
 * Titles must differ from each other, as they are the React keys.
 */
const gives = [
  { Icon: IconDroplet, title: '天天免费洗', text: '有效期内每天可免费自助洗车一次' },
  { Icon: IconCar, title: TWO_CARS, text: '可绑定两辆车，也可以把一个车位送给亲友' },
  { Icon: IconCalendarCheck, title: '购买即生效', text: '付款后立即可用，到期前随时可以查看剩余天数' },
]

interface MerchantTermsProps {
  /**
   * Without a station the row stays and invites the driver to look at the available ones; tapping
   * it works the same either way.
   */
  station?: Pick<NearestStation, 'name' | 'address'> | null
  /**
   * Its part before the first "-" selects the stations on the map: "12-3" asks for right "12", and
   * no code for an empty id.
   */
  productCode?: string
  /**
   * Hides the benefit for two cars; left out, the whole list is shown.
   */
  isForOneCar?: boolean
}

export const MerchantTerms = ({ station, productCode, isForOneCar }: MerchantTermsProps) => (
  <>
    <Card title="会员权益">
      <ul className={styles.gives}>
        {gives
          .filter(({ title }) => !isForOneCar || title !== TWO_CARS)
          .map(({ Icon, title, text }) => (
            <li key={title}>
              <Icon stroke={1.6} aria-hidden />
              <p>
                <b>{title}</b>
                {text}
              </p>
            </li>
          ))}
      </ul>
    </Card>
    <Card title="限该商家门店使用">
      <button type="button" className={styles.station} onClick={() => openRightMap(productCode)}>
        <IconMapPin stroke={1.6} aria-hidden />
        <span>
          <b>{station?.name ?? '查看可用门店'}</b>
          {station?.address}
        </span>
        <IconChevronRight stroke={1.6} aria-hidden />
      </button>
    </Card>
  </>
)
