/*
 * Wraps the lightbox library for a full-screen look at one or more pictures. It is mounted only
 * while open, so closing is left to the caller through close. It is also the place where the
 * library's styles are imported, which keeps them in the same lazily loaded chunk as the viewer.
 */
import { IconPhotoOff } from '@tabler/icons-react'
import Lightbox from 'yet-another-react-lightbox'
import Counter from 'yet-another-react-lightbox/plugins/counter'
import Zoom from 'yet-another-react-lightbox/plugins/zoom'
import 'yet-another-react-lightbox/styles.css'
import 'yet-another-react-lightbox/plugins/counter.css'

interface PictureViewerProps {
  urls: string[]
  /**
   * Index into urls, counted from 0, while the alt texts count from 1.
   */
  start: number
  close: () => void
}

const labels = { Close: '关闭', Previous: '上一张', Next: '下一张' }

/**
 * A single picture gets neither a counter nor arrows, as there is nothing to step to. With
 * several, finite stops at both ends instead of going round.
 */
export const PictureViewer = ({ urls, start, close }: PictureViewerProps) => (
  <Lightbox
    open
    close={close}
    index={start}
    slides={urls.map((src, index) => ({ src, alt: `照片 ${index + 1}` }))}
    plugins={urls.length > 1 ? [Zoom, Counter] : [Zoom]}
    labels={labels}
    render={{
      // Drops the zoom buttons from the toolbar; the Zoom plugin still handles gestures.
      buttonZoom: () => null,
      iconError: () => <IconPhotoOff size={48} stroke={1.2} color="#999" role="img" aria-label="图片加载失败" />,
      ...(urls.length === 1 && { buttonPrev: () => null, buttonNext: () => null }),
    }}
    carousel={{ finite: true, padding: 0 }}
    controller={{ closeOnBackdropClick: true, closeOnPullDown: true }}
    zoom={{ maxZoomPixelRatio: 3 }}
  />
)
