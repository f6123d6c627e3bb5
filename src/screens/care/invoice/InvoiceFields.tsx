/*
 * Draws the fields of the invoice form: the kind of buyer, the title and tax number for a company,
 * and the email address. The values live with the parent, and each input reports just the field
 * that changed, for the parent to merge.
 */
import type { InputHTMLAttributes } from 'react'
import { BillType } from '@/api/invoices'
import { RadioBtn } from '@/components/controls/RadioBtn'
import type { InvoiceForm } from './invoice'
import styles from './invoice.module.css'

const types = [
  { type: BillType.company, label: '企业' },
  { type: BillType.person, label: '个人' },
] as const

interface InvoiceFieldsProps {
  form: InvoiceForm
  /**
   * Called on each input with the changed field. The email comes already trimmed, the other texts
   * as typed.
   */
  onChange: (change: Partial<InvoiceForm>) => void
}

/**
 * For a person the title and tax number are hidden, not cleared: the choice passes only
 * `billType`, so they are back after a switch to company.
 */
export const InvoiceFields = ({ form, onChange }: InvoiceFieldsProps) => (
  <>
    <h2 className={styles.section}>发票详情</h2>
    <div className={styles.rows}>
      <div className={styles.row} role="radiogroup" aria-label="抬头类型">
        抬头类型
        {types.map(({ type, label }) => (
          // biome-ignore lint/a11y/useSemanticElements: a tap on the label chooses, too
          <button
            key={type}
            type="button"
            role="radio"
            aria-checked={form.billType === type}
            onClick={() => onChange({ billType: type })}
          >
            <RadioBtn active={form.billType === type} />
            {label}
          </button>
        ))}
      </div>
      {form.billType === BillType.company && (
        <>
          <Row
            label="发票抬头"
            placeholder="填写发票抬头"
            value={form.billTitle}
            onText={billTitle => onChange({ billTitle })}
          />
          <Row
            label="税号"
            placeholder="填写纳税人识别号"
            autoCapitalize="characters"
            value={form.billNo}
            onText={billNo => onChange({ billNo })}
          />
        </>
      )}
    </div>
    <h2 className={styles.section}>收件方式</h2>
    <div className={styles.rows}>
      <Row
        label="电子邮箱"
        placeholder="用于向您发送电子发票"
        type="email"
        autoComplete="email"
        value={form.email}
        onText={email => onChange({ email: email.trim() })}
      />
    </div>
  </>
)

interface RowProps extends InputHTMLAttributes<HTMLInputElement> {
  label: string
  onText: (text: string) => void
}

/**
 * `maxLength` and `onChange` stand after the spread, so they win over the same attributes from a
 * caller.
 */
const Row = ({ label, onText, ...input }: RowProps) => (
  <label className={styles.row}>
    {label}
    <input {...input} maxLength={140} onChange={event => onText(event.target.value)} />
  </label>
)
