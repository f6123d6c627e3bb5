import { showLoading, showToast } from './dialogs'
import type { PictureService } from './pictures'

const LONGEST_SIDE = 1920

/** A picture that the browser can't read is uploaded as it is. */
async function shrink(file: File) {
  const compressor = await import('compressorjs').catch(() => undefined)
  if (!compressor) return file
  const { default: Compressor } = compressor
  return new Promise<Blob>(resolve => {
    new Compressor(file, {
      maxWidth: LONGEST_SIDE,
      maxHeight: LONGEST_SIDE,
      success: resolve,
      error: () => resolve(file),
    })
  })
}

const openPicker = (multiple: boolean, cameraOnly: boolean) =>
  new Promise<File[]>((resolve, reject) => {
    const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', multiple })
    if (cameraOnly) input.setAttribute('capture', 'environment')
    input.hidden = true
    input.onchange = () => {
      input.remove()
      resolve([...(input.files ?? [])])
    }
    input.oncancel = () => {
      input.remove()
      reject(new Error('chooseImage:fail cancel'))
    }
    // some phones never report the choice of an input that isn't part of the page
    document.body.append(input)
    input.click()
  })

export const pickPictures: PictureService['pick'] = async ({ count, sizeType, sourceType }) => {
  const chosen = await openPicker(count > 1, !sourceType.includes('album'))
  // a phone's file manager also offers other files, and more of them
  const files = chosen.filter(({ type }) => type.startsWith('image/')).slice(0, count)
  if (files.length === 0) {
    showToast('请选择图片')
    throw new Error('chooseImage:fail no picture')
  }
  let tempFiles: Blob[] = files
  if (sizeType.includes('compressed')) {
    const endLoading = showLoading('图片处理中...')
    tempFiles = await Promise.all(files.map(shrink)).finally(endLoading)
  }
  return { tempFiles, tempFilePaths: tempFiles.map(file => URL.createObjectURL(file)) }
}

export const downloadPicture: PictureService['save'] = async address => {
  const response = await fetch(address)
  if (!response.ok) throw new Error(`no picture: ${response.status}`)
  const picture = await response.blob()
  const href = URL.createObjectURL(picture)
  const [extension] = picture.type.replace('image/', '').split('+')
  Object.assign(document.createElement('a'), { href, download: `${Date.now()}.${extension}` }).click()
  setTimeout(URL.revokeObjectURL, 60_000, href)
}
