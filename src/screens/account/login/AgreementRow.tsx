/*
 * Draws the consent row of the login page: a tick, and two buttons that open the terms. The row is
 * controlled from outside, so the tick changes only when the parent answers onToggle with a new
 * agreed.
 */
import type { Ref } from 'react'
import { openAgreement, openPrivacyPolicy } from '@/components/agreement/openTerms'
import { RadioBtn } from '@/components/controls/RadioBtn'
import { pxTransform } from '@/platform/device'
import styles from './login.module.css'

interface AgreementRowProps {
  /**
   * Gives the parent the outer element, which useLoginForm scrolls into view when the tick is
   * missing.
   */
  ref: Ref<HTMLDivElement>
  agreed: boolean
  /**
   * True after a login was tried without the tick; toggling the tick clears it.
   */
  isMissing: boolean
  onToggle: () => void
}

export const AgreementRow = ({ ref, agreed, isMissing, onToggle }: AgreementRowProps) => (
  <div ref={ref} className={`${styles.agreement} ${isMissing ? styles.missing : ''}`}>
    <RadioBtn
      label="同意《服务协议》和《隐私政策》"
      active={agreed}
      pStyle={{ width: pxTransform(22), height: pxTransform(22), background: agreed ? '#FFD100' : '#eee' }}
      cStyle={{ color: agreed ? '#333' : '#fff' }}
      onClick={onToggle}
    />
    <p>
      我已阅读并同意
      <button type="button" onClick={openAgreement}>
        《服务协议》
      </button>
      <button type="button" onClick={openPrivacyPolicy}>
        《隐私政策》
      </button>
    </p>
  </div>
)
