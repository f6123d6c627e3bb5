/*
 * Puts the picture viewer on the screen while the shared previews store holds addresses; an empty
 * list means closed. The viewer's code is imported on demand, so until it arrives a plain layer is
 * shown, and if the import fails, a failure view with a button to close.
 */
import { useStore } from 'zustand'
import { useModule } from '@/loading/useModule'
import { useBackAction } from '@/platform/page'
import { closePreview, previews } from '@/platform/previewImage'
import { StateView } from '../parts/StateView'
import styles from './pictures.module.css'

export function PicturePreview() {
  const { urls, start } = useStore(previews)
  const open = urls.length > 0
  const { module: viewer, loss } = useModule(() => import('./PictureViewer'), open)
  // Stands before the early return, since hooks must run in the same order on every render. Back
  // then closes the preview.
  useBackAction(open, closePreview)
  if (!open) return null
  if (viewer) return <viewer.PictureViewer urls={urls} start={start} close={closePreview} />
  return (
    <div className={`${styles.preview} ${loss ? styles.lost : ''}`}>
      {loss && <StateView {...loss} back={{ text: '关闭', run: closePreview }} />}
    </div>
  )
}
