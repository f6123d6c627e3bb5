/*
 * Shows the small building blocks of the app, such as buttons, prices, tags, rows and empty
 * states, together with the colours and type sizes they draw on. Its first card also serves as the
 * index of the gallery, with a button for each page. Two pieces of state drive the examples: the
 * chosen row and the cause shown by StateView.
 */
import { IconStar } from '@tabler/icons-react'
import { useState } from 'react'
import { Bubbles } from '@/components/parts/Bubbles'
import { Button } from '@/components/parts/Button'
import { Card } from '@/components/parts/Card'
import { CloseButton } from '@/components/parts/CloseButton'
import { FootBar } from '@/components/parts/FootBar'
import { ListRow } from '@/components/parts/ListRow'
import { Price } from '@/components/parts/Price'
import { StateView } from '@/components/parts/StateView'
import { Tag } from '@/components/parts/Tag'
import { Skeleton } from '@/components/skeleton/Skeleton'
import { showLoading, showToast } from '@/platform/dialogs'
import { navigateTo } from '@/platform/navigation'
import styles from './gallery.module.css'

/**
 * Only the keys of the glob are used, so no page is loaded by this line. './dialogs.page.tsx'
 * loses two characters in front and the ending behind, which leaves 'dialogs', the same name that
 * the route /gallery/dialogs is registered under. This page is in the list too.
 */
const others = Object.keys(import.meta.glob('./*.page.tsx')).map(file => file.slice(2, -'.page.tsx'.length))
/**
 * `as const` keeps the literal names, so the type of `cause` below is the union of exactly these
 * values.
 */
const causes = ['offline', 'empty', 'notFound', 'closed', 'broken', 'guest', 'stopped', 'noCamera'] as const
/**
 * Names of CSS variables without the leading dashes; 'brand' is drawn as `var(--brand)`. A name
 * that has no variable gives a swatch without colour, not an error.
 */
const colours = [
  'page',
  'card',
  'faint',
  'off',
  'text',
  'quiet',
  'hint',
  'line',
  'edge',
  'brand',
  'brand-soft',
  'accent',
]
/**
 * Joined to `colours` when drawn, so a name may stand in only one of the two lists; a repeated one
 * would give two swatches the same React key.
 */
const more = ['accent-soft', 'price', 'danger', 'danger-soft', 'good', 'link', 'link-soft', 'star']
/**
 * Used as `var(--type-note)` and so on, each name written in its own size.
 */
const types = ['note', 'text', 'lead', 'title', 'large', 'huge']

export default function Parts() {
  // The rows compare their label with this value, so exactly one of the two is marked as chosen.
  const [chosen, choose] = useState('轿车')
  // The buttons store a plain name, but 'offline' is not passed on as it is: StateView then gets
  // an object with a `reload` function, which gives the retry something to run. The other causes
  // go through as strings.
  const [cause, setCause] = useState<(typeof causes)[number]>('offline')
  return (
    <>
      <Card title="部件" aside="每页画出一类部件的各种状态">
        <div className={styles.wrap}>
          {others.map(name => (
            <button key={name} type="button" onClick={() => navigateTo(`/gallery/${name}`)}>
              {name}
            </button>
          ))}
        </div>
      </Card>
      <Card title="颜色与字号">
        <div className={styles.wrap}>
          {[...colours, ...more].map(name => (
            <span key={name} className={styles.colour} style={{ background: `var(--${name})` }} title={name} />
          ))}
        </div>
        <p>
          {types.map(name => (
            <span key={name} style={{ fontSize: `var(--type-${name})` }}>
              {name}{' '}
            </span>
          ))}
        </p>
      </Card>
      <Card title="按钮" className={styles.stack}>
        <Button onClick={() => showToast('已支付', { succeeded: true })}>支付 ¥25</Button>
        <Button note="正在识别车牌" disabled>
          支付
        </Button>
        <Button busy>提交中</Button>
        <Button look="quiet" onClick={() => setTimeout(showLoading('设备启动中...', '已收到付款'), 2000)}>
          不用了
        </Button>
        <Button look="danger">结束订单</Button>
      </Card>
      <Card title="价格与标签">
        <Price yuan={25} before={30} /> <Price yuan={25.5} size="large" /> <Price yuan={undefined} size="huge" />{' '}
        <Bubbles amount={1280} />
        <p>
          <Tag>24小时</Tag> <Tag tone="good">空闲</Tag> <Tag tone="accent">即将过期</Tag> <span className="spinner" />{' '}
          <Skeleton width={80} />
        </p>
        <CloseButton onClick={() => showToast('关闭')} />
      </Card>
      <div className={styles.rows}>
        <ListRow icon={<IconStar stroke={1.5} aria-hidden />} label="我的收藏" onClick={() => showToast('打开')} />
        <ListRow label="手机号" value="13800000001" />
        {['轿车', 'SUV'].map(name => (
          <ListRow key={name} label={name} chosen={name === chosen} onClick={() => choose(name)} />
        ))}
      </div>
      <Card title="没有内容时">
        <div className={styles.wrap}>
          {causes.map(name => (
            <button key={name} type="button" onClick={() => setCause(name)}>
              {name}
            </button>
          ))}
        </div>
        <StateView
          cause={cause === 'offline' ? { failure: undefined, reload: () => showToast('重试') } : cause}
          title="网络异常"
          detail="请检查手机的网络，然后再试一次"
          back={{ text: '返回', run: () => showToast('返回') }}
          isPart
        />
      </Card>
      <FootBar>
        <Button look="quiet">取消</Button>
        <Button>下一步</Button>
      </FootBar>
    </>
  )
}
