import { type ReactNode, useState } from 'react'
import type { RightsItem } from '@/api/machineInfo'
import { getDispatch, getState } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { showToast } from '@/platform/dialogs'
import { PointsPopup } from '@/wash/PointsPopup'
import { getMicroConfigPayType, walletOptions } from '@/wash/payOptions'
import { RightsPopup } from '@/wash/RightsPopup'
import { SelectPayType } from '@/wash/SelectPayType'
import styles from './gallery.module.css'

const right = (userEquitiesId: number, equitiesName: string, more: Partial<RightsItem> = {}): RightsItem => ({
  userEquitiesId,
  equitiesId: 1,
  equitiesName,
  payType: 6004,
  discountPrice: 12.5,
  isUseful: true,
  ...more,
})
const locked = { isUseful: false, isNeedCarNo: true }

const rightsList = [
  right(1, '畅洗月卡'),
  right(2, '建行信用卡免费洗车', { payType: 2508, discountPrice: 0 }),
  right(3, '商家会员', { ...locked, disableUsedCode: 'UNBOUND_CAR_NO', disableUsedReason: '权益未绑定车牌' }),
  right(4, '畅洗年卡', {
    ...locked,
    carNo: '浙A12345',
    disableUsedCode: 'UN_MATCH_CAR_NO',
    disableUsedReason: '与当前车牌不一致',
  }),
  right(5, '次卡', { ...locked, disableUsedCode: 'USE_TIMES_LIMIT', disableUsedReason: '今日次数已用完' }),
]

function prepareOrder(points: number, factoryPrice: number) {
  const dispatch = getDispatch()
  const currentModel = { id: 333, carWashMode: '精洗', carWashModeCode: 'XN000202', factoryPrice }
  const factoryBasicInfo = { factoryDeviceTradeConfigs: [{ type: 3 }] } as never
  dispatch({ type: 'autowashModel/reset' })
  dispatch({ type: 'autowashModel/updateMicroFactoryInfo', payload: { factoryBasicInfo } })
  dispatch({ type: 'autowashModel/updateCurrentModel', payload: { currentModel } })
  dispatch({ type: 'autowashModel/updateRightsList', payload: { rightsList } })
  const pointPayBase = { baseNum: 20, payRate: 0.05, payStep: '20,40,100,200' }
  dispatch({ type: 'autowashModel/updatePointPayBase', payload: { pointPayBase } })
  dispatch({
    type: 'vipModel/updateUserVipInfo',
    payload: { ...getState().vipModel.userVipInfo, currentPoint: points },
  })
}

const partnerPoints = { pcitcUserId: '1', withoutPwd: 1, point: 150 }

/** The sheets of the order screens, each on a button. */
export default function WashSheets() {
  const [open, setOpen] = useState('')
  const { rights, usePoint } = useSelector(({ autowashModel }) => autowashModel)
  const close = () => setOpen('')
  const payment = (configPayType = walletOptions) => (
    <SelectPayType
      show
      title="选择支付方式"
      configPayType={configPayType}
      payType={1020}
      setPayType={({ title }) => showToast(title)}
      hidePayType={close}
    />
  )
  const points = (payTypeList = walletOptions) => (
    <PointsPopup
      visible
      payTypeList={payTypeList}
      yjPoint={partnerPoints}
      onClose={close}
      onChange={next => getDispatch()({ type: 'autowashModel/updateUsePoint', payload: { usePoint: next } })}
    />
  )
  const partnerOptions = getMicroConfigPayType({}, { partnerPoints })
  const sheets: Record<string, () => ReactNode> = {
    钱包: () => payment(),
    站点支付方式: () =>
      payment(getMicroConfigPayType({ factoryDeviceTradeConfigs: [{ type: 1 }] }, { restAmount: 12.5 })),
    易捷支付: () => payment(partnerOptions),
    权益: () => (
      <RightsPopup
        visible
        onClose={close}
        onChange={next => getDispatch()({ type: 'autowashModel/updateRights', payload: { rights: next } })}
        onEditCarNo={({ equitiesName }) => showToast(`绑定${equitiesName}`)}
      />
    ),
    积分: () => points(),
    易捷积分: () => points(partnerOptions),
  }
  return (
    <div className={styles.stack}>
      {Object.keys(sheets).map(name => (
        <button
          key={name}
          type="button"
          className={styles.button}
          onClick={() => {
            prepareOrder(130, 25)
            setOpen(name)
          }}
        >
          {name}
        </button>
      ))}
      <p>
        {rights?.equitiesName ?? '无权益'} {usePoint ? '用积分' : '不用积分'}
      </p>
      {sheets[open]?.()}
    </div>
  )
}
