import { useState } from 'react'
import { getMicroConfigPayType, walletOptions } from '@/wash/payOptions'
import { SelectPayType } from '@/wash/SelectPayType'
import styles from './gallery.module.css'

const atStation = getMicroConfigPayType({ factoryDeviceTradeConfigs: [{ type: 1 }] }, { restAmount: 12.5 })
const forPartner = getMicroConfigPayType({}, { partnerPoints: { pcitcUserId: '1', withoutPwd: 1, point: 150 } })

export default function WashSheets() {
  const [options, show] = useState(walletOptions)
  const [open, setOpen] = useState(false)
  const [payType, setPayType] = useState(1020)
  const showOptions = (next: typeof options) => () => {
    show(next)
    setOpen(true)
  }
  return (
    <div className={styles.stack}>
      <button type="button" className={styles.button} onClick={showOptions(walletOptions)}>
        钱包
      </button>
      <button type="button" className={styles.button} onClick={showOptions(atStation)}>
        站点支付方式
      </button>
      <button type="button" className={styles.button} onClick={showOptions(forPartner)}>
        易捷用户
      </button>
      <SelectPayType
        show={open}
        title="选择支付方式"
        configPayType={options}
        payType={payType}
        setPayType={({ type }) => {
          setPayType(type)
          setOpen(false)
        }}
        hidePayType={() => setOpen(false)}
      />
    </div>
  )
}
