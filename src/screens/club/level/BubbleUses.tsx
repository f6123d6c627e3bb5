/*
 * Lists the products that bubbles can buy, each with its price and a button to exchange it. The
 * page passes in both the loaded products and the result of useExchange, so this part keeps no
 * state of its own and also shows the sheet that belongs to an exchange.
 */
import type { IPointProduct } from '@/api/mall'
import { Bubbles } from '@/components/parts/Bubbles'
import { Button } from '@/components/parts/Button'
import { StateView } from '@/components/parts/StateView'
import { AppImage } from '@/components/pictures/AppImage'
import type { Load } from '@/loading/useLoad'
import { priceText } from '@/utils/money'
import styles from './level.module.css'
import type { useExchange } from './useExchange'

interface BubbleUsesProps {
  products: Load<IPointProduct[]>
  /**
   * Taken from the hook itself, so a change there shows up here as a type error.
   */
  exchange: ReturnType<typeof useExchange>
}

/**
 * A product that costs too much only gets a quieter button: it stays pressable, so that exchange
 * can say why it won't work. While an order is busy or pending, all buttons are disabled, not just
 * the one pressed. The cash part is left out when it is 0.
 */
export const BubbleUses = ({ products, exchange }: BubbleUsesProps) => (
  <>
    <h2>如何使用泡泡</h2>
    <p className={styles.note}>成为会员后，可以使用泡泡兑换免费洗车机会</p>
    {!products.data && <StateView cause={products} title="兑换商品加载失败" isPart />}
    <ul>
      {products.data?.map(product => (
        <li key={product.skuId} className={styles.use}>
          <AppImage src={product.pictureUrl} />
          <div>
            <b>
              <Bubbles amount={product.point} />
              {!!product.cash && ` + ¥${priceText(product.cash)}`}
            </b>
            <p>{product.productName}</p>
          </div>
          <Button
            look={exchange.isAffordable(product) ? 'main' : 'quiet'}
            disabled={exchange.busy || exchange.isPending}
            aria-label={`兑换${product.productName}`}
            onClick={() => exchange.exchange(product)}
          >
            {exchange.isPending ? '确认中' : '兑换'}
          </Button>
        </li>
      ))}
    </ul>
    {exchange.sheet}
  </>
)
