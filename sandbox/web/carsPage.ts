import { enum_message_type } from '../../src/constants/app'
import { html } from '../desk/html'
import { webPage } from './layout'

/** Where a right gets its plate, or another one. */
export const bindPage = (userEquitiesId: string, plate: string) =>
  webPage(
    '绑定车牌',
    `<h1>绑定车牌</h1>
    <p>权益只能用于绑定的车辆，请填写完整车牌号。</p>
    ${html`<form data-right="${userEquitiesId}"><input name="carNo" value="${plate}" placeholder="如 浙A12345" aria-label="车牌号" maxlength="8" autocomplete="off"><button>确认绑定</button></form>`}
    <p role="alert"></p>
    <script>
      document.querySelector('form').onsubmit = async event => {
        event.preventDefault()
        const { dataset, elements } = event.target
        const { success, msg } = await call('/point/userEquities/modifyEquitiesCarNo', {
          userEquitiesId: dataset.right,
          carNo: elements.carNo.value.trim().toUpperCase(),
        })
        if (success) act('${enum_message_type.BACK_PAGE}')
        else document.querySelector('[role=alert]').textContent = msg
      }
    </script>`,
  )

/** The driver's cars, to look after or to choose one from. */
export const carsPage = (choosing: boolean) =>
  webPage(
    choosing ? '选择车辆' : '我的车辆',
    `<style>
      li { display: flex; align-items: center; gap: 12px; min-height: 60px; padding: 8px 0; border-bottom: 1px solid #ececec }
      ul { margin: 0 0 24px; padding: 0; list-style: none }
      li b { flex: 1 }
      li small { display: block; font-weight: 400 }
      li button { width: auto; margin: 0; min-height: 38px; background: #f2f3f5 }
    </style>
    <h1>${choosing ? '选择车辆' : '我的车辆'}</h1>
    <ul></ul>
    <h2>添加车辆</h2>
    <form>
      <input name="autoNo" placeholder="车牌号，如 浙A12345" aria-label="车牌号" maxlength="8" autocomplete="off">
      <input name="brandName" placeholder="品牌，如 大众" aria-label="品牌" maxlength="10" autocomplete="off">
      <input name="autoSeriesName" placeholder="车系，如 朗逸" aria-label="车系" maxlength="10" autocomplete="off">
      <button>添加</button>
    </form>
    <p role="alert"></p>
    <script>
      const make = (tag, text) => Object.assign(document.createElement(tag), { textContent: text })
      const row = car => {
        const name = make('b', car.autoNo)
        name.append(make('small', [car.brandName, car.autoSeriesName].filter(Boolean).join(' ')))
        const button = make('button', '${choosing ? '选择' : '移除'}')
        button.onclick = () => ${choosing ? `act('${enum_message_type.CAR_INFO}', car)` : `change('/user/userAuto/delete', { id: car.id })`}
        const line = make('li', '')
        line.append(name, button)
        return line
      }
      const show = async () => {
        const { data } = await call('/user/userAuto/get')
        document.querySelector('ul').replaceChildren(...(data.length ? data.map(row) : [make('li', '还没有车辆')]))
      }
      const change = async (path, body) => {
        const { success, msg } = await call(path, body)
        document.querySelector('[role=alert]').textContent = success ? '' : msg
        if (success) show()
        return success
      }
      document.querySelector('form').onsubmit = async event => {
        event.preventDefault()
        const form = event.target
        if (await change('/user/userAuto/save', Object.fromEntries(new FormData(form)))) form.reset()
      }
      show()
    </script>`,
  )
