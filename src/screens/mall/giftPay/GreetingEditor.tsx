/*
 * Lets the driver write a greeting or pick one the service offers. The parent owns the text; this
 * component only remembers whether the driver has touched it. Until then the first offer is filled
 * in as soon as it arrives.
 */
import { IconEdit } from '@tabler/icons-react'
import { useEffect, useId, useState } from 'react'
import { listOf } from '@/api/answer'
import { fetchGiftConfigApi } from '@/api/gifts'
import { AppImage } from '@/components/pictures/AppImage'
import { Textarea } from '@/components/pictures/Textarea'
import { useLoad } from '@/loading/useLoad'
import styles from './giftPay.module.css'

const LONGEST = 22

interface GreetingEditorProps {
  greeting: string
  onChange: (greeting: string) => void
  picture?: string
}

export function GreetingEditor({ greeting, onChange, picture }: GreetingEditorProps) {
  const name = useId()
  const offered = useLoad('greetings', () => listOf(fetchGiftConfigApi({ type: '1' })))
  const [isTouched, touch] = useState(false)
  // Typing and picking both go through here, so either one ends the automatic filling.
  const write = (text: string) => {
    touch(true)
    onChange(text)
  }
  const first = offered.data?.[0]?.content
  useEffect(() => {
    // Tests `isTouched` and not whether the text is empty; otherwise a driver who clears the box
    // would get the first offer back. `onChange` is a dependency, so a parent should pass a stable
    // function, as the pay page does with its state setter.
    if (first && !isTouched) onChange(first)
  }, [first, isTouched, onChange])

  return (
    <section className={styles.editor}>
      <h2 id={name}>请写下你的祝福</h2>
      <p>这句祝福将会随礼物一起送出</p>
      <div className={styles.card}>
        <AppImage src={picture} />
        <div className={styles.words}>
          <Textarea maxlength={LONGEST} value={greeting} onInput={write} aria-labelledby={name} />
          <small>
            <IconEdit aria-hidden />
            点击编辑祝福
          </small>
        </div>
      </div>
      <ul className={styles.offered}>
        {offered.data?.map(({ id, content }) => (
          <li key={id}>
            <button type="button" aria-pressed={content === greeting} onClick={() => write(content)}>
              “{content}”
            </button>
          </li>
        ))}
      </ul>
    </section>
  )
}
