/*
 * Lists the car brands by letter, with an index at the side that scrolls to a letter. Tapping a
 * brand opens a dialog with its models, and picking one writes it to the store as selectCar and
 * closes the page. A brand that stands for other cars skips the dialog. The page that opened this
 * one reads the choice from the store, as nothing is handed back directly.
 */
import { useRef, useState } from 'react'
import { listOf } from '@/api/answer'
import { getVehicleTypeListApi, type IVehicleTypeItem } from '@/api/refuelVehicles'
import { DialogModel } from '@/components/dialog/DialogModel'
import { StateView } from '@/components/parts/StateView'
import { useLoad } from '@/loading/useLoad'
import { getDispatch } from '@/models/storeFactory'
import { useClosePage } from '@/platform/page'
import { type Brand, groupBrands, isOther, NO_LETTER } from './carBrands'
import styles from './carModel.module.css'

export default function CarSelectPage() {
  const brands = useLoad('brands', async () => groupBrands(await listOf(getVehicleTypeListApi())))
  // The open brand is also the dialog's switch: undefined means closed.
  const [open, setOpen] = useState<Brand>()
  const list = useRef<HTMLDivElement>(null)
  const close = useClosePage()

  // The display name is stored beside the model's own fields, because the car form shows nameStr
  // as it is and takes the id for saving. For a brand 大众 and a model 朗逸 the name is '大众-朗逸'.
  function choose(model: IVehicleTypeItem | undefined, nameStr: string) {
    getDispatch()({ type: 'hvModel/updateHalvoState', payload: { key: 'selectCar', value: { ...model, nameStr } } })
    close()
  }
  // A brand for other cars is chosen at once with the first model under it, and keeps the plain
  // brand name without a dash and model.
  const tap = (brand: Brand) => (isOther(brand) ? choose(brand.models[0], brand.name) : setOpen(brand))

  // The failure fills the screen only while there is nothing to show. Brands that are already
  // loaded stay, even if a later load fails.
  if (!brands.data && brands.failed) return <StateView cause={brands} title="车型加载失败" detail="请检查网络后重试" />
  if (!brands.data) return <div className="ring" role="progressbar" aria-label="正在读取车型" />

  // An empty array is truthy, so it passes the two checks above and needs its own answer.
  if (brands.data.length === 0) return <StateView cause="empty" title="暂无车型" />

  // The '#' group gets neither a heading nor an index button, but its brands still stand in the
  // list.
  const letters = brands.data.map(([letter]) => letter).filter(letter => letter !== NO_LETTER)
  // Finds the section by its data-letter attribute, so that attribute and the index must use the
  // same letters.
  const jump = (letter: string) =>
    list.current?.querySelector(`[data-letter="${letter}"]`)?.scrollIntoView({ behavior: 'smooth' })
  return (
    <div className={styles.screen}>
      <div ref={list} className={styles.list}>
        {brands.data.map(([letter, ofLetter]) => (
          <section key={letter} data-letter={letter}>
            {letter !== NO_LETTER && <h2>{letter}</h2>}
            {ofLetter.map(brand => (
              <button key={brand.id} type="button" onClick={() => tap(brand)}>
                {brand.name}
              </button>
            ))}
          </section>
        ))}
      </div>
      <nav className={styles.index} aria-label="按首字母查找">
        {letters.map(letter => (
          <button key={letter} type="button" onClick={() => jump(letter)}>
            {letter}
          </button>
        ))}
      </nav>
      <DialogModel
        show={!!open}
        label={open?.name}
        maskColor="rgb(0 0 0 / 30%)"
        toggleShow={() => setOpen(undefined)}
        onRequestClose={() => setOpen(undefined)}
        bodyStyle={{ height: '100%', alignItems: 'flex-end' }}
      >
        <div className={styles.models}>
          <h2>{open?.models.length ? '所有车型' : '暂无车型'}</h2>
          {open?.models.map(model => (
            <button key={model.id} type="button" onClick={() => choose(model, `${open.name}-${model.name}`)}>
              {model.name}
            </button>
          ))}
        </div>
      </DialogModel>
    </div>
  )
}
