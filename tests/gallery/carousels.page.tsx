/*
 * Draws the same coloured cards in three swipeable components, so that their layouts can be
 * compared on one page. The page parameters choose how many cards there are and at which one
 * CustomSwiper starts. That swiper reports an index on each change, and the page looks the index
 * up in `names` and prints the name in the output at the bottom.
 */
import { useState } from 'react'
import { Carousel } from '@/components/list/Carousel'
import { CompBanner } from '@/components/list/CompBanner'
import { CustomSwiper } from '@/components/list/CustomSwiper'
import { usePageParams } from '@/platform/page'

/**
 * A colour belongs to the name at the same index in `names`, so a fourth name would also need a
 * fourth colour.
 */
const colors = ['#f59f4b', '#4b8df5', '#3fb27f']
const card = (name: string, color: string) => (
  <button
    key={name}
    type="button"
    style={{
      display: 'block',
      width: '94%',
      height: '100%',
      minHeight: 120,
      margin: '0 auto',
      borderRadius: 12,
      background: color,
      color: '#fff',
    }}
  >
    {name}
  </button>
)

export default function Carousels() {
  // Both parameters are text, hence the defaults '3' and '0' and the conversion with `Number`
  // below.
  const { count = '3', from = '0' } = usePageParams()
  const [seen, setSeen] = useState('')
  // A count of 1 keeps only 一, and 5 still gives three names, because `slice` stops at the end of
  // the array.
  const names = ['一', '二', '三'].slice(0, Number(count))
  return (
    <div style={{ display: 'grid', gap: 24, padding: '16px 0' }}>
      <section aria-label="卡片">
        <CustomSwiper
          dataSource={names}
          renderItem={name => card(`卡片${name}`, colors[names.indexOf(name)])}
          defaultIndex={Number(from)}
          indicatorDots
          indicatorActiveColor="#e9a800"
          previousMargin={10}
          onChange={index => setSeen(names[index])}
        />
      </section>
      <section aria-label="圆转">
        <Carousel
          slides={names.map((name, index) => card(`等级${name}`, colors[index]))}
          share={0.83}
          sideScale={0.9}
          loop
        />
      </section>
      <section aria-label="横幅">
        <CompBanner>{names.map((name, index) => card(`横幅${name}`, colors[index]))}</CompBanner>
      </section>
      <output>{seen}</output>
    </div>
  )
}
