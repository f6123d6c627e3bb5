/*
 * Picks pictures through a temporary file input, shrinks them on request, and downloads a picture
 * to the device. pickPictures filters and cuts the choice, runs shrink on each file if the sizes
 * include compressed, and returns the blobs with object URLs in the same order. Cancelling,
 * choosing no picture and having none that is readable all reject with a message starting with
 * chooseImage:fail.
 */
import { showLoading, showToast } from './dialogs'
import type { PickedImages, PickOptions } from './pictures'

const LONGEST_SIDE = 1920

async function isReadable(file: File) {
  const picture = new Image()
  picture.src = URL.createObjectURL(file)
  const read = picture.decode().then(
    () => true,
    () => false,
  )
  // The image still reads from the URL while it decodes, so it is released only after that has
  // settled.
  return read.finally(() => URL.revokeObjectURL(picture.src))
}

/** Undefined for a picture that the browser can't read: the driver would see it broken, and so would everybody else. */
async function shrink(file: File) {
  const compressor = await import('compressorjs').catch(() => undefined)
  // Stays undefined when the library doesn't load or can't process the file; the original then
  // stands in, if the browser can decode it.
  const smaller =
    compressor &&
    (await new Promise<Blob | undefined>(resolve => {
      new compressor.default(file, {
        maxWidth: LONGEST_SIDE,
        maxHeight: LONGEST_SIDE,
        success: resolve,
        // Resolves instead of rejecting, because one rejection would make the Promise.all in
        // pickPictures lose the other files as well.
        error: () => resolve(undefined),
      })
    }))
  return smaller ?? ((await isReadable(file)) ? file : undefined)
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

export async function pickPictures({ count, sizeType, sourceType }: PickOptions): Promise<PickedImages> {
  // The camera is asked for directly only if album isn't among the sources.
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
    const shrunk = await Promise.all(files.map(shrink)).finally(endLoading)
    // If one of three files is unreadable, the other two go on and a toast tells of the loss.
    tempFiles = shrunk.filter(file => file !== undefined)
    if (tempFiles.length < files.length) showToast('图片无法读取，请换一张')
    if (tempFiles.length === 0) throw new Error('chooseImage:fail unreadable')
  }
  return { tempFiles, tempFilePaths: tempFiles.map(file => URL.createObjectURL(file)) }
}

export async function downloadPicture(address: string) {
  const response = await fetch(address)
  if (!response.ok) throw new Error(`no picture: ${response.status}`)
  const picture = await response.blob()
  const href = URL.createObjectURL(picture)
  // For image/svg+xml the extension is svg, for image/jpeg it is jpeg.
  const [extension] = picture.type.replace('image/', '').split('+')
  Object.assign(document.createElement('a'), { href, download: `${Date.now()}.${extension}` }).click()
  // The download may still need the URL after the click, so it is kept for another minute.
  setTimeout(URL.revokeObjectURL, 60_000, href)
}
