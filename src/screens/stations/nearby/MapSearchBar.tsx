/*
 * Lets the driver search for a place and choose one of the suggestions. Typing starts a delayed
 * search, while submitting the form searches at once; both end in search(), which sets the keyword
 * that Suggestions loads by. A chosen place goes to the parent through `onPlace`, and clearing the
 * field calls it without a place.
 */
import { IconSearch, IconX } from '@tabler/icons-react'
import { useRef, useState } from 'react'
import { dataOf } from '@/api/answer'
import type { LatLng } from '@/api/records'
import { getSuggestionMap, type IMapPlace } from '@/api/stationFinder'
import { useLoad } from '@/loading/useLoad'
import { reportEvent } from '@/models/reportEvent'
import { useLastThrottle } from '@/utils/useThrottle'
import { distancePrefix } from './distancePrefix'
import styles from './searchBar.module.css'

const PAUSE = 500

interface MapSearchBarProps {
  position: LatLng
  /** False while `position` is only a default place. */
  isKnown: boolean
  onPlace: (place?: IMapPlace) => void
  onFocus: () => void
}

export function MapSearchBar({ position, isKnown, onPlace, onFocus }: MapSearchBarProps) {
  // `text` is what stands in the field and `keyword` what was last searched, so a keystroke alone
  // sends no request.
  const [text, setText] = useState('')
  const [keyword, setKeyword] = useState('')
  const [isOpen, setIsOpen] = useState(false)

  // A ref, because the delayed callback must see the value at the moment it fires, and a change
  // needs no render.
  const isTyping = useRef(false)

  function search(wanted: string) {
    // This makes a delayed search that is still waiting do nothing, so a submit during the pause
    // doesn't search twice.
    isTyping.current = false
    setKeyword(wanted)
    setIsOpen(!!wanted)
    if (wanted) reportEvent('map_search', { additional: wanted })
  }
  // if the driver has tapped 搜索 or chosen a place meanwhile, the delayed search is no longer needed
  const searchLater = useLastThrottle((wanted: string) => isTyping.current && search(wanted), PAUSE)

  function type(value: string) {
    isTyping.current = true
    setText(value)
    searchLater(value.trim())
    // The list closes at once, without waiting for the delayed search that empties `keyword`.
    if (!value.trim()) setIsOpen(false)
  }
  function clear() {
    type('')
    onPlace(undefined)
  }
  function choose(place: IMapPlace) {
    isTyping.current = false
    setIsOpen(false)
    // A suggestion without coordinates closes the list but leaves the parent's place as it was.
    if (place.location) onPlace(place)
  }
  return (
    <search className={styles.search}>
      <form
        className={styles.bar}
        onSubmit={event => {
          // Otherwise the browser would submit the form itself and reload the page.
          event.preventDefault()
          search(text.trim())
        }}
      >
        <IconSearch stroke={1.8} aria-hidden />
        <input
          value={text}
          placeholder="请输入想洗车的位置"
          aria-label="想洗车的位置"
          enterKeyHint="search"
          onChange={({ target }) => type(target.value)}
          onFocus={() => {
            // Earlier suggestions return only if they still fit the field: after a search for
            // "park", the text "park " opens them and "parks" doesn't.
            setIsOpen(!!keyword && keyword === text.trim())
            onFocus()
          }}
        />
        {text && (
          <>
            <button type="button" aria-label="清空" onClick={clear}>
              <IconX stroke={1.8} aria-hidden />
            </button>
            <button type="submit">搜索</button>
          </>
        )}
      </form>
      {isOpen && keyword && <Suggestions keyword={keyword} position={position} isKnown={isKnown} choose={choose} />}
    </search>
  )
}

interface SuggestionsProps extends Pick<MapSearchBarProps, 'position' | 'isKnown'> {
  keyword: string
  choose: (place: IMapPlace) => void
}

function Suggestions({ keyword, position: { lat, lng }, isKnown, choose }: SuggestionsProps) {
  const { data, failed, reload } = useLoad(
    keyword,
    async () => (await dataOf(getSuggestionMap({ keyword, location: `${lat},${lng}` })))?.list ?? [],
  )
  // Failure is checked before missing data, because a failed first load has no data and would look
  // like a search that never ends.
  if (failed)
    return (
      <p className={styles.state}>
        搜索失败
        <button type="button" onClick={reload}>
          重试
        </button>
      </p>
    )
  if (!data)
    return (
      <p className={styles.state}>
        <span className="spinner" />
        搜索中...
      </p>
    )
  // An empty list is a finished search, unlike missing data above.
  if (!data.length) return <p className={styles.state}>没有找到“{keyword}”</p>
  return (
    <ul className={styles.places}>
      {data.map(place => (
        <li key={place.id}>
          <button type="button" onClick={() => choose(place)}>
            <b>{place.title}</b>
            <span>
              {isKnown && distancePrefix(place._distance)}
              {place.address}
            </span>
          </button>
        </li>
      ))}
    </ul>
  )
}
