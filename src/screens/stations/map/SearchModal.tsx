/*
 * Searches stations and places by keyword in a full-screen dialog. Typing changes the field at
 * once and the keyword a little later; Results loads by that keyword and shows both kinds of hits.
 * Choosing a station closes the dialog and opens the station's page, while a place is handed to
 * `onPlace`. The map's `stations` add closure tags to the hits they contain.
 */
import { IconBuildingWarehouse, IconChevronLeft, IconMapPin, IconSearch } from '@tabler/icons-react'
import { type ReactNode, useState } from 'react'
import { dataOf } from '@/api/answer'
import { type Id, type LatLng, sameId } from '@/api/records'
import { getMapSearchApi, type IMapPlace } from '@/api/stationFinder'
import type { MapStation } from '@/api/stationRecords'
import { DialogModel } from '@/components/dialog/DialogModel'
import { StateView } from '@/components/parts/StateView'
import { ClosureTag } from '@/components/station/ClosureTag'
import { type Closure, stationClosure } from '@/components/station/closure'
import { openStation } from '@/components/station/QueueCard'
import { useLoad } from '@/loading/useLoad'
import { formatDistance } from '@/utils/format'
import { useLastThrottle } from '@/utils/useThrottle'
import styles from './search.module.css'
import searchPlace from './searchPlace.svg'

const PAUSE = 200
/**
 * Limits stations and places separately, so up to ten rows can appear.
 */
const MOST = 5

interface SearchModalProps {
  show: boolean
  position: LatLng
  /** False while `position` is only a default place. */
  isKnown: boolean
  /** Unlike those of a list, these stations say whether they can serve now. */
  stations: MapStation[]
  close: () => void
  onPlace: (place: IMapPlace) => void
}

/**
 * `rest` carries what only Results needs. The text is held here and isn't reset when `show`
 * changes.
 */
export function SearchModal({ show, close, ...rest }: SearchModalProps) {
  const [text, setText] = useState('')
  const [keyword, setKeyword] = useState('')
  const searchLater = useLastThrottle(setKeyword, PAUSE)

  function type(value: string) {
    setText(value)
    // Trimmed, so a space typed after a word leaves the keyword the same.
    searchLater(value.trim())
    // An emptied field brings back the start picture without the pause. The blank value goes to
    // searchLater as well, so its latest argument agrees with this reset.
    if (!value.trim()) setKeyword('')
  }
  return (
    <DialogModel show={show} onRequestClose={close} label="搜索地点">
      <div className={styles.screen}>
        <header>
          <button type="button" aria-label="返回" onClick={close}>
            <IconChevronLeft stroke={1.8} aria-hidden />
          </button>
          <label>
            <IconSearch stroke={1.8} aria-hidden />
            <input
              // biome-ignore lint/a11y/noAutofocus: typing is the only thing to do in an empty search
              autoFocus
              value={text}
              placeholder="输入地点，发现沿途门店"
              enterKeyHint="search"
              onChange={({ target }) => type(target.value)}
            />
          </label>
        </header>
        <div className={styles.results}>
          {keyword ? (
            <Results keyword={keyword} close={close} {...rest} />
          ) : (
            <StateView cause="notFound" picture={searchPlace} title="搜索目的地站点" isPart />
          )}
        </div>
      </div>
    </DialogModel>
  )
}

interface ResultsProps extends Omit<SearchModalProps, 'show'> {
  keyword: string
}

function Results({ keyword, position, isKnown, stations, close, onPlace }: ResultsProps) {
  const search = useLoad(keyword, () => dataOf(getMapSearchApi({ ...position, keyword, size: MOST })))
  const { data } = search
  // A failure is checked before `settled`, so that it isn't taken for a search still running or
  // for one without hits.
  if (search.failed) return <StateView cause={search} title="搜索失败" isPart />
  if (!search.settled)
    return (
      <p className={styles.busy} role="status">
        <span className="spinner" />
        搜索中...
      </p>
    )
  // MOST is already sent as the size; the cut keeps the limit even if more stations come back.
  const found = (data?.appHomeFactoryInfoVOList ?? []).slice(0, MOST)
  const closureOf = (factoryId: Id) => {
    const station = stations.find(({ id }) => sameId(id, factoryId))
    // Undefined for a station the map doesn't hold, and its row then gets no tag.
    return station && stationClosure(station)
  }
  // the map can't plan a route to a place without a position
  const places = (data?.gaodeSuggestion?.list ?? []).filter(({ location }) => location).slice(0, MOST)
  // The empty view needs both lists to be empty; a single place is enough to show results.
  if (!found.length && !places.length)
    return <StateView cause="notFound" picture={searchPlace} title="暂无门店" isPart />
  // The count in the heading is the service's total and can exceed the rows below; if it is 0 or
  // missing, the brackets are left out.
  return (
    <>
      {found.length > 0 && <h2>查询结果{data?.count ? `（${data.count}家门店）` : ''}</h2>}
      {found.map(({ factoryId, name, address, distance }) => (
        <Row
          key={factoryId}
          icon={<IconBuildingWarehouse stroke={1.5} aria-hidden />}
          name={name}
          keyword={keyword}
          closure={closureOf(factoryId)}
          address={address}
          distance={isKnown ? distance : undefined}
          onClick={() => {
            // The dialog closes first, so it isn't left open behind the station's page. Rows of
            // places leave closing to `onPlace`.
            close()
            openStation(factoryId)
          }}
        />
      ))}
      {places.length > 0 && <h2>位置</h2>}
      {places.map(place => (
        <Row
          key={place.id}
          icon={<IconMapPin stroke={1.5} aria-hidden />}
          name={place.title}
          keyword={keyword}
          address={place.address}
          distance={isKnown ? place._distance : undefined}
          onClick={() => onPlace(place)}
        />
      ))}
    </>
  )
}

interface RowProps {
  icon: ReactNode
  name: string
  keyword: string
  address: string
  distance?: number
  /**
   * Given for stations only; places have none.
   */
  closure?: Closure
  onClick: () => void
}

function Row({ icon, name, keyword, address, distance, closure, onClick }: RowProps) {
  // The keyword vanishes in the split and is put back, marked, before each piece but the first:
  // `东湖洗车东湖店` split by `东湖` gives an empty piece, `洗车` and `店`, so two marks. A name without the
  // keyword stays one unmarked piece. The keyword must not be empty, as that would split the name
  // into single characters; SearchModal renders Results only with a keyword.
  const pieces = name.split(keyword)
  return (
    <button type="button" className={styles.row} onClick={onClick}>
      {icon}
      <span>
        <b>
          {pieces.map((piece, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: pieces of a text are identified by their position only
            <span key={index}>
              {index > 0 && <mark>{keyword}</mark>}
              {piece}
            </span>
          ))}
        </b>{' '}
        {closure && <ClosureTag kind={closure.kind} />}
        <span>{address}</span>
      </span>
      <small>{formatDistance(distance)}</small>
    </button>
  )
}
