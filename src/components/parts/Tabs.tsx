/*
 * A row of tabs or chips; the caller holds the choice and learns of taps through `onChoose`.
 */
import styles from './tabs.module.css'

interface TabsProps<Key> {
  tabs: readonly { key: Key; label: string }[]
  chosen?: Key
  onChoose: (key: Key) => void
  asChips?: boolean
}

/**
 * Keys are compared as text, so a `chosen` of "2" also selects the key 2.
 */
export const Tabs = <Key extends string | number>({ tabs, chosen, onChoose, asChips }: TabsProps<Key>) => (
  <div className={asChips ? styles.chips : styles.tabs} role="tablist">
    {tabs.map(({ key, label }) => (
      <button
        key={key}
        type="button"
        role="tab"
        aria-selected={String(key) === String(chosen)}
        onClick={() => onChoose(key)}
      >
        {label}
      </button>
    ))}
  </div>
)
