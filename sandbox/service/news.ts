/*
 * Serves a fixed set of news articles: a short list for the app, a web page for each article, and
 * read counts. The counts live in memory and start afresh with the service. Opening the page does
 * not count as a read; only the separate reading call raises the number.
 */
import type { Hono } from 'hono'
import type { SentNotice } from '../../src/api/system'
import { html } from '../desk/html'
import { webPage } from '../web/layout'
import { answer } from './envelope'

interface Article extends SentNotice {
  day: string
  paragraphs: string[]
}

const articles: Article[] = [
  {
    id: 3001,
    title: '城西新开三座洗车站，回家路上顺手洗',
    files: '/home/pictures/news.svg',
    day: '2026 年 12 月 28 日',
    paragraphs: [
      '本月起，西溪湿地、古墩路和紫金港的三座洗车站开始营业。三座站点都配有全自动洗车机和吸尘区，每天 7:00 到 23:00 开放。',
      '开业期间到站洗车，泡泡双倍。打开主页的“排队实况”，就能看到每座站点现在忙不忙。',
      '下雨天照常营业，暴雪和台风天气请以应用里的站点状态为准。',
    ],
  },
  {
    id: 3002,
    title: '冬天洗车，这三件事要记得',
    files: '/home/pictures/news.svg',
    day: '2026 年 12 月 12 日',
    paragraphs: [
      '气温低于 3 度时，请在洗车后把车门缝擦干。',
      '雨刮冻住时不要硬拉。',
      '选带风干的套餐，车身不容易结冰。',
    ],
  },
]

const newsPage = ({ title, files, day, paragraphs }: Article) =>
  webPage(
    'Vel闻',
    html`<img src="${files}" alt="" style="display:block;width:100%;border-radius:10px"><h1 style="margin-top:16px">${title}</h1><small>${day}</small>` +
      paragraphs.map(text => html`<p style="margin-top:12px">${text}</p>`).join(''),
  )

export function addNews(app: Hono) {
  // Keyed by text, because the ids arrive as query parameters. An article without an entry counts
  // from 0.
  const reads = new Map<string, number>([['3001', 1286]])
  const readsOf = (id = '') => reads.get(id) ?? 0

  // Leaves out the day and the paragraphs, which only the article's page needs.
  app.get('/sys/notice/getNoticeList', context =>
    answer(context, articles.map(({ id, title, files }) => ({ id, title, files })) satisfies SentNotice[]),
  )
  app.get('/sys/notice/getReadCount', context => answer(context, readsOf(context.req.query('noticeId'))))
  app.get('/sys/notice/readingToC', context => {
    const { noticeId = '' } = context.req.query()
    // The answer holds the new count: the first reading of 3001 stores and returns 1287.
    reads.set(noticeId, readsOf(noticeId) + 1)
    return answer(context, readsOf(noticeId))
  })
  app.get('/notice/newsDetail.html', context => {
    // The article's id is a number and the query's is text, so they would never be equal without
    // String().
    const article = articles.find(({ id }) => String(id) === context.req.query('id'))
    return article ? context.html(newsPage(article)) : context.notFound()
  })
}
