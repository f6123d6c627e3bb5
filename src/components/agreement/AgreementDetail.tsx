/*
 * Draws the agreement from the preamble and the chapters of the text module. Both go through the
 * same block renderer, which splits each paragraph for emphasis.
 */
import styles from './agreement.module.css'
import { chapters, preamble } from './agreementText'

/** Text between two "*" is emphasised: after the split that is every second piece. */
const emphasise = (text: string) =>
  text.split('*').map((piece, index) => (index % 2 ? <strong key={piece}>{piece}</strong> : piece))

/**
 * Texts double as React keys, so a paragraph must not repeat within its block, nor a first text
 * among sibling blocks.
 */
const Blocks = ({ blocks }: { blocks: string[][] }) =>
  blocks.map(texts => (
    <div key={texts[0]} className={styles.block}>
      {texts.map(text => (
        <p key={text}>{emphasise(text)}</p>
      ))}
    </div>
  ))

/**
 * Only the exact value 'agreementSign' adds the large title.
 */
export const AgreementDetail = ({ from = '' }: { from?: string }) => (
  <article className={styles.agreement}>
    {from === 'agreementSign' && (
      <h2 className={styles.header}>
        Vandrel智能洗车
        <br />
        服务协议
      </h2>
    )}
    <h3>欢迎您使用Vandrel智能洗车！</h3>
    <Blocks blocks={preamble} />
    {chapters.map(({ title, blocks }) => (
      <section key={title}>
        <h3>{title}</h3>
        <Blocks blocks={blocks} />
      </section>
    ))}
  </article>
)
