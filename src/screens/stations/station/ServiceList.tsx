/*
 * Lists the wash services of a station with their prices, and unfolds the discounts behind a
 * saving. ServiceList keeps track of the open row and hands each Service its state and a toggle.
 * Names, pictures, price units and savings are worked out in the services module, so the rows only
 * lay them out.
 */
import { IconChevronDown } from '@tabler/icons-react'
import { useState } from 'react'
import type { StationService } from '@/api/stations'
import { Button } from '@/components/parts/Button'
import { Price } from '@/components/parts/Price'
import { AppImage } from '@/components/pictures/AppImage'
import styles from './service.module.css'
import { isPerMinute, nameOfService, pictureOfService, savingOf } from './services'

interface ServiceListProps {
  services?: StationService[]
  /** Only given after the load has failed. */
  retry?: () => void
}

export function ServiceList({ services = [], retry }: ServiceListProps) {
  // Holds the index of the open row, so opening one closes the other. Undefined means that none is
  // open.
  const [open, setOpen] = useState<number>()
  // With an empty list the section still appears if there is a retry, because the button needs a
  // place.
  if (!services.length && !retry) return null
  return (
    <section className={styles.services}>
      <h2>服务项目</h2>
      {retry && (
        <Button look="quiet" onClick={retry}>
          加载失败，点击重试
        </Button>
      )}
      {services.map((service, index) => (
        <Service
          key={service.id}
          service={service}
          isOpen={open === index}
          toggle={() => setOpen(open === index ? undefined : index)}
        />
      ))}
    </section>
  )
}

interface ServiceProps {
  service: StationService
  isOpen: boolean
  toggle: () => void
}

function Service({ service, isOpen, toggle }: ServiceProps) {
  const { factoryPrice, remainPrice, carWashTime, carWashContent, discountDetailList } = service
  // The saving never falls below 0. With a factoryPrice of 25 and a remainPrice of 20, the row
  // shows 25 crossed out, 20 as the price and a saving of 5.00.
  const saving = savingOf(service)
  const content = (
    <>
      <AppImage src={pictureOfService(service)} className={styles.picture} />
      <span className={styles.text}>
        <b>{nameOfService(service)}</b>
        {!!carWashTime && <small> · {carWashTime}分钟</small>}
        <span>{carWashContent.replaceAll(',', ' | ')}</span>
      </span>
      <span className={styles.price}>
        {saving > 0 && (
          <small>
            <del>¥{factoryPrice}</del> 预计
          </small>
        )}
        <span>
          <Price yuan={remainPrice ?? factoryPrice} />
          {isPerMinute(service) && <small>/分钟</small>}
        </span>
        {saving > 0 && (
          <small className={styles.saving}>
            优惠{saving.toFixed(2)}元
            <IconChevronDown stroke={1.8} className={isOpen ? styles.turned : ''} aria-hidden />
          </small>
        )}
      </span>
    </>
  )
  // Without a saving there is nothing to unfold, so the row is no button and can't be toggled.
  if (!saving) return <div className={styles.service}>{content}</div>
  // The name is both the label and the React key of an entry, so entries without one are dropped.
  const discounts = discountDetailList.filter(({ name }) => name)
  return (
    <>
      <button type="button" className={styles.service} aria-expanded={isOpen} onClick={toggle}>
        {content}
      </button>
      {isOpen && (
        <dl className={styles.discounts}>
          {[...discounts, { name: '夜间洗车优惠券', discountPrice: 2 }].map(({ name, discountPrice }) => (
            <div key={name}>
              <dt>{name}</dt>
              <dd>优惠{discountPrice}元</dd>
            </div>
          ))}
          <p>预计优惠金额仅供参考，具体以支付时显示为准</p>
        </dl>
      )}
    </>
  )
}
