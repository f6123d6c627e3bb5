/*
 * Shows the list of ways to pay in a popup whose visibility and choice both belong to the page.
 */
import { PopupContainer } from '@/components/controls/PopupContainer'
import { PayTypeList } from './PayTypeList'
import type { PayTypeOption } from './payOptions'

interface SelectPayTypeProps {
  show: boolean
  title?: string
  /**
   * Options that aren't enabled belong in here too: the list shows them and explains a tap on
   * them.
   */
  configPayType: PayTypeOption[]
  /** The type of the chosen option. */
  payType?: number
  /** The page has to close the sheet. */
  setPayType: (option: PayTypeOption) => void
  hidePayType: () => void
}

export function SelectPayType({ show, title = '请选择', hidePayType, ...options }: SelectPayTypeProps) {
  return (
    <PopupContainer show={show} title={title} handleClose={hidePayType} style={{ maxHeight: '70cqh' }}>
      <PayTypeList options={options.configPayType} payType={options.payType} onChoose={options.setPayType} />
    </PopupContainer>
  )
}
