/*
 * Shows the line in which the driver accepts the service agreement, and the dialog that asks for
 * it. The parent holds both the tick and the open state, so a tap changes nothing here until new
 * props arrive. The same sentence with its link stands in the line and in the dialog.
 */
import { RadioBtn } from '@/components/controls/RadioBtn'
import { AppDialog } from '@/components/dialog/AppDialog'
import { pages } from '@/constants/pages'
import { navigateTo } from '@/platform/navigation'
import styles from './agreement.module.css'

interface StepAgreementProps {
  agreement: boolean
  isAgreementModalOpened?: boolean
  showNoticePopup: () => void
  closeAgreementModal: () => void
  agreeAgreement: () => void
}

export const StepAgreement = ({ agreement, isAgreementModalOpened = false, ...actions }: StepAgreementProps) => (
  <div className={styles.line}>
    <span className={styles.tick}>
      <RadioBtn active={agreement} label="同意服务协议" onClick={actions.showNoticePopup} />
    </span>
    <ReadAgreementTip closeAgreementModal={actions.closeAgreementModal} />
    <AgreementQuestion
      show={isAgreementModalOpened}
      close={actions.closeAgreementModal}
      agree={actions.agreeAgreement}
    />
  </div>
)

interface AgreementQuestionProps {
  show: boolean
  close: () => void
  agree: () => void
}

export const AgreementQuestion = ({ show, close, agree }: AgreementQuestionProps) => (
  <AppDialog show={show} title="服务协议" okText="同意" okTextBold onCancel={close} onOk={agree}>
    <div className={styles.modal}>
      <ReadAgreementTip closeAgreementModal={close} />
    </div>
  </AppDialog>
)

/**
 * Closes the dialog before it navigates, so that the dialog isn't left open over the agreement.
 * The link in the line does the same while no dialog may be open, so closeAgreementModal has to
 * bear a call with nothing to close.
 */
function ReadAgreementTip({ closeAgreementModal }: Pick<StepAgreementProps, 'closeAgreementModal'>) {
  function open() {
    closeAgreementModal()
    navigateTo(pages.account.agreement())
  }
  return (
    <p>
      我已阅读并同意
      <button type="button" onClick={open}>
        《服务协议》
      </button>
      的相关约定，我已知晓相关风险并自行承担相关责任
    </p>
  )
}
