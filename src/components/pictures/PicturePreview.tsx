import { type ComponentType, useEffect, useState } from 'react'
import { useStore } from 'zustand'
import { showToast } from '@/platform/dialogs'
import { useBackAction } from '@/platform/page'
import { closePreview, previews } from '@/platform/previewImage'
import type { PictureViewerProps } from './PictureViewer'
import styles from './pictures.module.css'

/** Shows what pages ask for with `previewImage`. The viewer is fetched at its first use. */
export function PicturePreview() {
  const { urls, start } = useStore(previews)
  const open = urls.length > 0
  const [Viewer, setViewer] = useState<ComponentType<PictureViewerProps>>()
  useBackAction(open, closePreview)
  useEffect(() => {
    if (!open) return
    import('./PictureViewer').then(
      module => setViewer(() => module.PictureViewer),
      () => {
        closePreview()
        showToast('网络异常，请重试')
      },
    )
  }, [open])
  if (!open) return null
  return Viewer ? <Viewer urls={urls} start={start} close={closePreview} /> : <div className={styles.preview} />
}
