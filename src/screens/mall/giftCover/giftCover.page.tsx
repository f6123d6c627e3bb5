/*
 * Lets the driver pick the picture of the gift card from the loaded covers. A tap writes the cover
 * to the store at once, and the pressed state is read back from there. The button at the foot
 * therefore has nothing to save and only goes back.
 */
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import { useLoad } from '@/loading/useLoad'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { navigateBack } from '@/platform/navigation'
import { loadCovers } from '../shared/giftCovers'
import styles from './giftCover.module.css'

export default function GiftCoverPage() {
  const covers = useLoad('covers', loadCovers)
  // Compared by id, because the stored cover may be another object than the one in this list. With
  // no cover in the store, no button is pressed.
  const chosen = useSelector(({ giftGive }) => giftGive.giftCoverActive?.id)
  // The failure and the progress ring both require that there are no covers, so neither appears
  // beside a list that can be used.
  return (
    <div className={`column ${styles.page}`}>
      <p>请选择您要送的电子礼品卡图案</p>
      <div className={`scrolls ${styles.scroll}`}>
        {!covers.data && covers.failed && <StateView cause={covers} title="卡片加载失败" />}
        {!covers.settled && !covers.data && <div className="ring" role="progressbar" aria-label="加载中" />}
        <div className={styles.covers}>
          {covers.data?.map((cover, index) => (
            <button
              key={cover.id}
              type="button"
              aria-label={`图案 ${index + 1}`}
              aria-pressed={cover.id === chosen}
              onClick={() => getDispatch()({ type: 'giftGive/updateGiftCover', payload: cover })}
            >
              <AppImage src={cover.imageUrl} />
            </button>
          ))}
        </div>
      </div>
      <FootBar>
        <Button onClick={() => navigateBack()}>确认</Button>
      </FootBar>
    </div>
  )
}
