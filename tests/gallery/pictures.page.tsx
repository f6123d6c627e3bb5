/*
 * Shows pictures in different fitting modes, including one whose address does not exist, and then
 * the way of a picture from picking to display. ImagePicker keeps the picked files in the page's
 * state, `send` uploads them, and the returned keys become addresses that AppImage draws below.
 * The large preview, the gradient and the text field stand on their own.
 */
import { useState } from 'react'
import { uploadImg } from '@/api/uploadImg'
import { AppImage } from '@/components/pictures/AppImage'
import { GradientView } from '@/components/pictures/GradientView'
import { ImagePicker } from '@/components/pictures/ImagePicker'
import { Textarea } from '@/components/pictures/Textarea'
import { uploaded } from '@/constants/files'
import { showToast } from '@/platform/dialogs'
import { previewImage } from '@/platform/previewImage'
import styles from './gallery.module.css'

/**
 * Wider than high, so the fitting modes can be told apart for a picture of another shape.
 */
const box = { width: 90, height: 60, background: '#fff' }

export default function Pictures() {
  // The add button disappears once four files are picked, as it is shown only while the length is
  // below 4.
  const [files, setFiles] = useState<{ url: string }[]>([])
  const [text, setText] = useState('')
  const [stored, setStored] = useState<string[]>([])
  // The uploads run at the same time, and the results keep the order of the files. If one fails,
  // the error goes to `showToast` and the pictures stored before stay. Without any files the
  // promise resolves to an empty array, which clears the earlier ones.
  const send = () =>
    Promise.all(files.map(({ url }) => uploadImg(url))).then(keys => setStored(keys.map(uploaded)), showToast)
  return (
    <div className={styles.stack}>
      <div className={styles.row}>
        <AppImage src="/icon.svg" mode="aspectFit" alt="图标" style={box} />
        <AppImage src="/icon.svg" mode="aspectFill" style={box} />
        <AppImage src="/no-such-picture.png" alt="站点" style={box} />
      </div>
      <button
        type="button"
        className={styles.button}
        onClick={() => previewImage({ urls: ['/icon.svg', '/no-such-picture.png'], current: '/icon.svg' })}
      >
        查看大图
      </button>
      <GradientView color="linear-gradient(90deg, #FFD449 0%, #fff 100%)" style={{ height: 60 }} />
      <Textarea
        maxlength={100}
        rows={4}
        value={text}
        onInput={setText}
        placeholder="洗得是否干净？评价一下吧"
        style={{ padding: 12, background: '#fff' }}
      />
      <ImagePicker files={files} onChange={setFiles} showAddBtn={files.length < 4} />
      <button type="button" className={styles.button} onClick={send}>
        上传
      </button>
      {stored.map(address => (
        <AppImage key={address} src={address} mode="widthFix" alt="已上传" style={{ width: 160 }} />
      ))}
    </div>
  )
}
