/*
 * Builds three pages that share one list of the driver's cars and differ in what the button on
 * each car does. `carList` writes the page and its script, and `run` is script text placed in the
 * button's handler, where `car` is in scope. The list is fetched in the browser when the page
 * opens, and again after a car is added or removed. `tell` awaits a call, shows its refusal in the
 * alert line and passes on whether it succeeded.
 */
import { enum_message_type } from '../../src/constants/app'
import { html } from '../desk/html'
import { webPage } from './layout'
import { plateKeyboard } from './plateKeyboard'

/**
 * `title`, `label`, `current` and `run` are put into the page or its script as they stand, so they
 * have to be fixed text without quotes that would end the script's strings. The plate takes
 * another way, through a data attribute.
 */
interface CarList {
  title: string
  /** The label of each car's button; the car with the plate `plate` shows `current` instead. */
  label: string
  plate?: string
  /**
   * When left out, the script's check fails at once and no car is marked. When set, the matching
   * car's button is also disabled, so it cannot be chosen again.
   */
  current?: string
  /** Script for the button, which can use `car`. */
  run: string
}

/** Scripts in `content` may use `tell` and `show`. */
const carList = ({ title, label, plate = '', current = '', run }: CarList, content: string) =>
  webPage(
    title,
    `<style>
      li { display: flex; align-items: center; gap: 12px; min-height: 60px; padding: 8px 0; border-bottom: 1px solid #ececec }
      ul { margin: 0 0 24px; padding: 0; list-style: none }
      li b { flex: 1 }
      li small { display: block; font-weight: 400 }
      li button { width: auto; min-width: 66px; margin: 0; min-height: 44px; background: #f2f3f5; font-weight: 400 }
      li button:disabled { background: none; color: #6b7075 }
    </style>
    <h1 class="name">${title}</h1>
    ${html`<ul data-plate="${plate}"></ul>`}
    <script>
      const list = document.querySelector('ul')
      const make = (tag, text) => Object.assign(document.createElement(tag), { textContent: text })
      const row = car => {
        const name = make('b', car.autoNo)
        name.append(make('small', [car.brandName, car.autoSeriesName].filter(Boolean).join(' ')))
        const button = make('button', '${label}')
        if ('${current}' && car.autoNo === list.dataset.plate)
          Object.assign(button, { textContent: '${current}', disabled: true })
        button.onclick = () => ${run}
        const line = make('li', '')
        line.append(name, button)
        return line
      }
      const show = async () => {
        const { data } = await call('/user/userAuto/get')
        list.replaceChildren(...(data.length ? data.map(row) : [make('li', '还没有车辆')]))
      }
      const tell = async asked => {
        const { success, msg } = await asked
        document.querySelector('[role=alert]').textContent = success ? '' : msg
        return success
      }
      show()
    </script>
    ${content}
    <p role="alert"></p>${plateKeyboard}`,
  )

/**
 * Its script runs after the one in `carList`, whose top-level `tell` and `show` it uses. If the
 * service refuses the car, the form keeps what was typed; otherwise it is cleared and the list is
 * loaded again.
 */
const addForm = `
  <h2>添加车辆</h2>
  <form>
    <input name="autoNo" placeholder="车牌号，如 浙A12345" aria-label="车牌号" data-plate-field maxlength="8" autocomplete="off">
    <input name="brandName" placeholder="品牌，如 大众" aria-label="品牌" maxlength="10" autocomplete="off">
    <input name="autoSeriesName" placeholder="车系，如 朗逸" aria-label="车系" maxlength="10" autocomplete="off">
    <button>添加</button>
  </form>
  <script>
    document.querySelector('form').onsubmit = async event => {
      event.preventDefault()
      const form = event.target
      if (!(await tell(call('/user/userAuto/save', Object.fromEntries(new FormData(form)))))) return
      form.reset()
      show()
    }
  </script>`

/**
 * The list is loaded again even when the removal is refused. The message stays, because `show`
 * does not touch the alert line.
 */
export const carsPage = () =>
  carList(
    {
      title: '我的车辆',
      label: '移除',
      run: `tell(call('/user/userAuto/delete', { id: car.id })).then(show)`,
    },
    addForm,
  )

/**
 * Sends the whole car to the window that frames the page, which is expected to act on it. The page
 * does not close itself.
 */
export const chooseCarPage = (plate: string) =>
  carList(
    { title: '选择车辆', label: '选择', current: '当前', plate, run: `act('${enum_message_type.CAR_INFO}', car)` },
    addForm,
  )

/**
 * The row buttons call `bind`, which a later script defines. That works because the name is looked
 * up on the click, not when the row is made. The form also takes a plate that is not in the list,
 * trimmed and in capitals, so ' 浙a12345 ' is sent as '浙A12345'. The page asks to go back only
 * after the service has accepted the change.
 */
export const bindCarPage = (userEquitiesId: string, plate: string) =>
  carList(
    { title: '绑定车牌', label: '绑定', current: '已绑定', plate, run: 'bind(car.autoNo)' },
    `<h2>其他车辆</h2>
    <p>权益只能用于绑定的车辆，请填写完整车牌号。</p>
    ${html`<form data-right="${userEquitiesId}"><input name="carNo" value="${plate}" placeholder="如 浙A12345" aria-label="车牌号" data-plate-field maxlength="8" autocomplete="off"><button>确认绑定</button></form>`}
    <script>
      const form = document.querySelector('form')
      const bind = async carNo => {
        const asked = call('/point/userEquities/modifyEquitiesCarNo', { userEquitiesId: form.dataset.right, carNo })
        if (await tell(asked)) act('${enum_message_type.BACK_PAGE}')
      }
      form.onsubmit = event => {
        event.preventDefault()
        bind(form.elements.carNo.value.trim().toUpperCase())
      }
    </script>`,
  )
