/*
 * A static page that presents the features of the wash as a numbered list with pictures.
 */
import { asset } from '@/constants/files'
import styles from './notes/notes.module.css'

/**
 * The folder that each `picture` name below is appended to.
 */
const pictures = asset('/static-web-new/wechat/images/benefits')

/**
 * The position in this list gives the number on the screen, so moving an entry renumbers the page.
 * Titles serve as keys and must differ.
 */
const features = [
  { title: '低泡环保洗车液', text: '低泡环保洗车液，更适合机洗使用，有效分离污垢。', picture: 'brush_car.png' },
  {
    title: '高分子无孔海绵刷',
    text: '高分子无孔海绵刷，柔软不粘泥沙，保证清洗效果的同时不伤车漆。',
    picture: 'car_brush.jpeg',
  },
  { title: '精确轮毂定位清洗', text: '精确的轮毂清洗定位清洗，正反刷洗去除淤泥。', picture: 'car_tyre.png' },
  { title: '进口防护水蜡喷淋', text: '进口防护水蜡喷淋全车，保护车漆靓丽如新。', picture: 'car_glass.png' },
  { title: '高效风干系统', text: '高效风干系统，快速风干汽车表面。', picture: 'car_tyres.png' },
]

export default function IntroductionServiceFeaturesPage() {
  return (
    <ol className={styles.features}>
      {features.map(({ title, text, picture }, index) => (
        <li key={title}>
          <h2>
            <b>{index + 1}</b>
            {title}
          </h2>
          <p>{text}</p>
          <img src={`${pictures}/${picture}`} alt="" />
        </li>
      ))}
    </ol>
  )
}
