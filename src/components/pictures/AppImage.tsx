/*
 * Shows a picture, wrapped in a button if it can be tapped, with a placeholder when it is missing.
 * `Picture` remembers which attempt failed, and a rise of the shared retry count starts a new one.
 */
import { IconPhotoOff } from '@tabler/icons-react'
import { type CSSProperties, type ImgHTMLAttributes, useState } from 'react'
import { useStore } from 'zustand'
import { retries } from '@/platform/retries'
import styles from './pictures.module.css'

/** `widthFix` keeps the width, and the height follows from the picture's proportions. */
type Mode = 'scaleToFill' | 'aspectFit' | 'aspectFill' | 'widthFix'

interface AppImageProps extends Omit<ImgHTMLAttributes<HTMLImageElement>, 'onClick'> {
  mode?: Mode
  onClick?: () => void
}

const fits: Record<Mode, CSSProperties> = {
  scaleToFill: { objectFit: 'fill' },
  aspectFit: { objectFit: 'contain' },
  aspectFill: { objectFit: 'cover' },
  widthFix: { height: 'auto' },
}

/** A picture that can't be loaded is loaded again once the phone is online. */
export function AppImage({ onClick, className, style, ...picture }: AppImageProps) {
  // Class and style belong to the outermost element: the picture here, the button below.
  if (!onClick) return <Picture {...picture} className={className} style={style} />
  return (
    <button
      type="button"
      className={`${styles.frame} ${className ?? ''}`}
      style={style}
      aria-label={picture.alt || '图片'}
      onClick={onClick}
    >
      <Picture {...picture} />
    </button>
  )
}

function Picture({
  src,
  mode = 'aspectFill',
  alt = '',
  className = '',
  style,
  ...rest
}: Omit<AppImageProps, 'onClick'>) {
  const tries = useStore(retries, ({ count }) => count)
  // If "0 a.png" fails, the placeholder stays until the count or the address changes; "1 a.png" no
  // longer equals `missing`, so the image is rendered again without any reset.
  const attempt = `${tries} ${src}`
  const [missing, setMissing] = useState<string>()
  // Without an address the box is empty, with no icon, but it keeps the caller's class and style.
  if (!src || missing === attempt)
    return (
      <div className={`${src ? styles.missing : ''} ${className}`} style={style}>
        {src && <IconPhotoOff stroke={1.3} role="img" aria-label={`${alt || '图片'}加载失败`} />}
      </div>
    )
  return (
    <img
      {...rest}
      src={src}
      alt={alt}
      draggable={false}
      className={className}
      style={{ ...fits[mode], ...style }}
      onError={() => setMissing(attempt)}
    />
  )
}
