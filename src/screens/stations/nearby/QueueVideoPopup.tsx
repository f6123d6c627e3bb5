/*
 * Shows a picture of the queue at a station in a dialog, with the station's tags and a button that
 * starts navigation. The picture's state and its refresh come from the parent through `still`, so
 * this component loads nothing itself and keeps no state.
 */
import type { MapStation } from '@/api/stationRecords'
import { DialogModel } from '@/components/dialog/DialogModel'
import { Button } from '@/components/parts/Button'
import { CloseButton } from '@/components/parts/CloseButton'
import { Tag } from '@/components/parts/Tag'
import { driveTo } from '@/components/station/driveTo'
import { RefreshStill } from '@/components/station/RefreshStill'
import { StationStill } from '@/components/station/StationStill'
import type { useQueueStill } from '@/components/station/useQueueStill'
import { reportEvent } from '@/models/reportEvent'
import styles from './videoPopup.module.css'

interface QueueVideoPopupProps {
  station: MapStation
  tags: string[]
  /**
   * The parent calls the hook and starts the reload when it opens the dialog.
   */
  still: ReturnType<typeof useQueueStill>
  show: boolean
  close: () => void
}

export function QueueVideoPopup({ station, tags, still, show, close }: QueueVideoPopupProps) {
  // Both the dialog's own close request and the close button come through here, so each is
  // reported.
  function dismiss() {
    close()
    reportEvent('map_queue_video_close')
  }
  // Navigation doesn't call `close`, so the dialog is still open if the driver comes back to the
  // page.
  function navigate() {
    driveTo(station)
    reportEvent('map_queue_video_play_navigation')
  }
  return (
    <DialogModel show={show} onRequestClose={dismiss} label="排队视频">
      <div className={styles.card}>
        <div className={styles.picture}>
          <StationStill
            key={station.id}
            url={still.url}
            loading={still.isLoading}
            missing="网络不给力，暂时无法查看视频"
          >
            <RefreshStill isRefreshing={still.isRefreshing} onClick={still.refresh} />
          </StationStill>
        </div>
        <h2>{station.name}</h2>
        {tags.length > 0 && (
          <p>
            {tags.map(text => (
              <Tag key={text}>{text}</Tag>
            ))}
          </p>
        )}
        <Button onClick={navigate}>导航</Button>
      </div>
      <CloseButton isBelow onClick={dismiss} />
    </DialogModel>
  )
}
