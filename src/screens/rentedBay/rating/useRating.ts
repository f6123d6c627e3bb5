/*
 * Holds a rating until it is sent, and sees to it that it is sent once. Photos are uploaded as
 * they are picked, so `send` passes on only their keys. If saving reports a problem, the order is
 * read again, and the form is freed only when the rating can't be found there. After a success it
 * stays locked until the page closes.
 */
import { useRef, useState } from 'react'
import { dataOf, failureText } from '@/api/answer'
import { saveOrderEvaluationApi } from '@/api/bayOrders'
import { uploadImage } from '@/api/operations'
import { showLoading, showToast } from '@/platform/dialogs'
import { useClosePage } from '@/platform/page'
import { isToRate } from '../shared/bayCodes'
import { scoreItems } from '../shared/scoreItems'
import { loadOrder } from '../shared/useFinishedOrder'

const TIME_TO_READ = 2000

interface Photo {
  url: string
  key: string
}

export function useRating(orderId: string) {
  const [scores, setScores] = useState<Record<string, number>>({})
  const [words, setWords] = useState('')
  const [photos, setPhotos] = useState<Photo[]>([])
  const [isSending, setSending] = useState(false)
  // the state alone doesn't stop the second of two quick taps
  const sent = useRef(false)
  const close = useClosePage()

  /** A new photo is uploaded at once, and added only if that succeeds. */
  async function change(files: { url: string }[]) {
    // Photos still in the new list keep their uploaded key, and removed ones drop out. With a and
    // b stored, a list of a and c keeps a and uploads c.
    const known = files.flatMap(({ url }) => photos.find(photo => photo.url === url) ?? [])
    const added = files.find(({ url }) => !photos.some(photo => photo.url === url))
    if (!added) return setPhotos(known)
    const endLoading = showLoading('上传中')
    try {
      const key = await uploadImage(added.url)
      endLoading()
      setPhotos([...known, { url: added.url, key }])
    } catch (failure) {
      endLoading()
      showToast(failureText(failure))
    }
  }

  async function send() {
    if (sent.current) return
    const scoreContentList = scoreItems.map(item => ({ ...item, val: scores[item.key] ?? 0 }))
    // Every item needs a grade, as 0 means none was given. This comes before `sent` is set, so the
    // driver can try again.
    if (scoreContentList.some(({ val }) => !val)) return showToast('请先对服务进行评价')
    sent.current = true
    setSending(true)
    const rating = {
      orderId,
      scoreContentList,
      evaluationContent: words,
      evaluationPic: photos.map(({ key }) => key).join(','),
    }
    // Success becomes undefined and a failure becomes its text, so nothing is thrown here.
    const problem = await dataOf(saveOrderEvaluationApi(rating)).then(() => undefined, failureText)
    // A failed reading counts as not rated, so the first problem is then shown.
    const isKnown = loadOrder(orderId).then(
      order => !isToRate(order),
      () => false,
    )
    // the rating may have been saved although the answer was lost
    if (problem && !(await isKnown)) {
      sent.current = false
      setSending(false)
      return showToast(problem)
    }
    showToast('评价成功', { succeeded: true })
    // Leaves the toast on screen for two seconds before the page closes.
    setTimeout(close, TIME_TO_READ)
  }

  return {
    scores,
    grade: (key: string, value: number) => setScores({ ...scores, [key]: value }),
    words,
    setWords,
    photos,
    change,
    isSending,
    send,
  }
}
