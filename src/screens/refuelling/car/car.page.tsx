/*
 * Lets the driver set the car model and plate for one station. The model is picked on a page of
 * its own and comes back through the store, while the plate is typed here. The hook holds both and
 * checks them, so the page only shows its values and hands it the events.
 */
import { Button } from '@/components/parts/Button'
import { ListRow } from '@/components/parts/ListRow'
import { PlateNumberInput } from '@/components/plate/PlateNumberInput'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import { usePageParams } from '@/platform/page'
import styles from './car.module.css'
import { useCarInfo } from './useCarInfo'

export default function CarInfoPage() {
  const { stationId = '' } = usePageParams()
  const car = useCarInfo(stationId)
  return (
    <>
      <ListRow
        label="品牌车型"
        value={car.name || '请选择车型'}
        onClick={() => navigateTo(pages.refuelling.carModel())}
      />
      <section className={styles.plate}>
        <h2>车牌号码</h2>
        <PlateNumberInput defaultNumber={car.plate} closesAtEnd onSubmit={car.type} />
      </section>
      <div className={styles.foot}>
        <Button busy={car.busy} onClick={car.save}>
          完成
        </Button>
      </div>
    </>
  )
}
