/*
 * Shows how to photograph the plate; only the confirm button leads on to onSubmit, while hiding
 * and toggling both call onClose.
 */
import { ModalCard } from '@/components/dialog/ModalCard'
import picture from './plateExample.svg'

interface PlatePhotoExampleProps {
  show: boolean
  onClose: () => void
  onSubmit: () => void
}

export const PlatePhotoExample = ({ show, onClose, onSubmit }: PlatePhotoExampleProps) => (
  <ModalCard
    show={show}
    title="拍照示例"
    img={picture}
    info="请将相机正对车牌，无遮挡"
    btnText="我已知晓"
    confirmFn={onSubmit}
    hideFn={onClose}
    onToggle={onClose}
  />
)
