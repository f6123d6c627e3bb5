/*
 * Shows picked pictures as tiles that open a preview, with optional buttons to remove one or add
 * more. The component holds no list of its own: adding and removing both hand a complete new array
 * to onChange, and the tiles change once the parent passes it back as files.
 */
import { IconCamera, IconX } from '@tabler/icons-react'
import { chooseImage } from '@/platform/pictures'
import { previewImage } from '@/platform/previewImage'
import { AppImage } from './AppImage'
import styles from './pictures.module.css'

interface PickedFile {
  /**
   * Serves as the picture's identity too: it is the React key and what removal compares, so two
   * entries with the same url would be removed together.
   */
  url: string
}

interface ImagePickerProps {
  files?: PickedFile[]
  onChange: (files: PickedFile[]) => void
  showAddBtn?: boolean
  /**
   * How many more pictures may be chosen at once, not the total. The parent has to lower it as
   * files grows.
   */
  room?: number
  showDeleteBtn?: boolean
}

export function ImagePicker({
  files = [],
  onChange,
  showAddBtn = false,
  room = 1,
  showDeleteBtn = true,
}: ImagePickerProps) {
  const add = () =>
    chooseImage({
      count: room,
      // One choice can return several paths; they go after the existing files, so the numbers in
      // the labels of earlier pictures stay the same.
      success: ({ tempFilePaths }) => onChange([...files, ...tempFilePaths.map(url => ({ url }))]),
    })
  return (
    <div className={styles.tiles}>
      {files.map(({ url }, index) => (
        <div key={url} className={styles.tile}>
          <AppImage
            src={url}
            mode="aspectFill"
            alt={`照片 ${index + 1}`}
            onClick={() => previewImage({ urls: files.map(file => file.url), current: url })}
          />
          {showDeleteBtn && (
            <button
              type="button"
              className={styles.remove}
              aria-label={`删除照片 ${index + 1}`}
              onClick={() => onChange(files.filter(file => file.url !== url))}
            >
              <IconX stroke={2.5} aria-hidden />
            </button>
          )}
        </div>
      ))}
      {showAddBtn && (
        <button type="button" className={styles.add} aria-label="添加照片" onClick={add}>
          <IconCamera stroke={1.4} aria-hidden />
        </button>
      )}
    </div>
  )
}
