/*
 * Lets the driver pick several oil grades in a popup. It holds no state: each tap passes a
 * complete new list to choose, and the owner hands it back as chosen. Nothing is applied until the
 * confirm button calls onSubmit.
 */
import { PopupContainer } from '@/components/controls/PopupContainer'
import { Button } from '@/components/parts/Button'
import { FootBar } from '@/components/parts/FootBar'
import { StateView } from '@/components/parts/StateView'
import type { Load } from '@/loading/useLoad'
import styles from './stores.module.css'

interface OilFilterSheetProps {
  show: boolean
  grades: Load<string[]>
  chosen: string[]
  choose: (grades: string[]) => void
  onClose: () => void
  onSubmit: () => void
}

/**
 * The reset button empties the choice but leaves the sheet open, so it still has to be confirmed.
 * The error view shows just while there are no grades to list.
 */
export const OilFilterSheet = ({ show, grades, chosen, choose, onClose, onSubmit }: OilFilterSheetProps) => (
  <PopupContainer
    show={show}
    title="油品号"
    handleClose={onClose}
    foot={
      <FootBar>
        <Button look="quiet" onClick={() => choose([])}>
          重置
        </Button>
        <Button onClick={onSubmit}>确认</Button>
      </FootBar>
    }
  >
    {!grades.data && grades.failed && <StateView cause={grades} title="油品号加载失败" isPart />}
    <div className={styles.grades}>
      {grades.data?.map(grade => {
        // A tap removes a chosen grade or adds a new one at the end, so the list keeps the order
        // of tapping.
        const isChosen = chosen.includes(grade)
        return (
          <button
            key={grade}
            type="button"
            aria-pressed={isChosen}
            onClick={() => choose(isChosen ? chosen.filter(one => one !== grade) : [...chosen, grade])}
          >
            {grade}#
          </button>
        )
      })}
    </div>
  </PopupContainer>
)
