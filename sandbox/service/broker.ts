/*
 * Runs an MQTT broker over WebSockets for the messages of devices. A phone first fetches a login
 * over HTTP, then connects through upgrade and subscribes to device topics. Messages come from
 * publish, which is used by the desk and handed to the caller, and never from the phones. The desk
 * panel shows connections and recent messages, and its switches set the flags that upgrade and
 * authenticate look at.
 */
import { randomUUID } from 'node:crypto'
import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import { Aedes, type AuthenticateError, type Client } from 'aedes'
import type { Hono } from 'hono'
import { createWebSocketStream, WebSocketServer } from 'ws'
import type { BrokerLogin } from '../../src/api/deviceEvents'
import { getDateFormat } from '../../src/utils/dates'
import type { Desk } from '../desk/desk'
import { html, table } from '../desk/html'
import { answer } from './envelope'

const KEPT = 50
const DRAWN = 8
const BAD_LOGIN = 4
/**
 * Allows exactly one device per topic. 'RX_POINT_CHANGE/RX3001' passes, while 'RX_POINT_CHANGE/+'
 * fails because wildcards and further slashes are excluded.
 */
const EVENTS = /^(RX|HV)_POINT_CHANGE\/[^/+#]+$/

const refusal = () =>
  Object.assign(new Error('bad user name or password'), { returnCode: BAD_LOGIN }) as AuthenticateError

export function addBroker(app: Hono, desk: Desk) {
  const sockets = new WebSocketServer({ noServer: true })
  const logins = new Map<string, BrokerLogin>()
  const topics = new Map<Client, string[]>()
  /** A phone may subscribe before the broker reports the connection. */
  function topicsOf(client: Client) {
    // Creates the list on first use, whichever event comes first. If clientReady set a fresh list
    // instead, it would wipe an early subscription.
    const known = topics.get(client) ?? []
    topics.set(client, known)
    return known
  }
  const sent: { 时间: string; 主题: string; 消息: string }[] = []
  let away = false
  let refuseNext = false

  const aedes = new Aedes({
    authenticate({ id }, username, password, done) {
      const login = logins.get(id)
      // A login works for one attempt, even a failed one, so a phone that reconnects has to fetch
      // a new one.
      logins.delete(id)
      // The password arrives as a buffer, so it is turned into text before it is compared.
      const good = !refuseNext && !!login && login.username === username && login.password === String(password)
      refuseNext = false
      done(good ? null : refusal(), good)
    },
    authorizePublish: (_client, _packet, done) => done(new Error('devices publish, phones listen')),
    authorizeSubscribe(client, subscription, done) {
      const good = EVENTS.test(subscription.topic)
      if (client && good) topicsOf(client).push(subscription.topic)
      // A null subscription refuses this topic only; the client stays connected.
      done(null, good ? subscription : null)
    },
  })
  aedes.on('clientReady', client => void topicsOf(client))
  // Without this the panel would go on counting phones that have left.
  aedes.on('clientDisconnect', client => void topics.delete(client))
  aedes.listen()

  app.get('/ding/mqtt/getConnectInfo', context => {
    const login: BrokerLogin = {
      host: context.req.header('host') ?? '',
      clientId: `app-${randomUUID().slice(0, 13)}`,
      username: 'app',
      password: randomUUID(),
    }
    logins.set(login.clientId, login)
    return answer(context, login)
  })

  function publish(topic: string, message: string | object) {
    const payload = typeof message === 'string' ? message : JSON.stringify(message)
    sent.unshift({ 时间: getDateFormat(0, 'H:I:S'), 主题: topic, 消息: payload })
    // Math.min matters while the log is short: 3 entries stay 3, whereas a plain length of 50
    // would add empty places. The 51st entry pushes out the oldest.
    sent.length = Math.min(sent.length, KEPT)
    // Not retained, so a phone that subscribes later does not get this message.
    aedes.publish({ cmd: 'publish', topic, payload, qos: 0, retain: false, dup: false }, () => {})
  }

  const following = () => [...topics.values()]
  desk.addPanel('broker', {
    title: '设备消息',
    state: () => ({ 状态: away ? '已断开' : '运行中', 连接: following(), 消息: sent }),
    view: () =>
      html`<p>${away ? '已断开' : '运行中'}，${topics.size} 个连接 ${following().flat().join(' ')}</p>` +
      table(sent.slice(0, DRAWN)),
    switches: {
      stop: {
        label: '断开消息服务',
        // Terminating cuts the open connections without a closing handshake, and the flag makes
        // upgrade turn away new ones.
        run() {
          away = true
          for (const socket of sockets.clients) socket.terminate()
        },
      },
      start: {
        label: '恢复消息服务',
        // Only lets connections in again; the phones have to connect anew themselves.
        run() {
          away = false
        },
      },
      refuse: {
        label: '拒绝下一次登录',
        run() {
          refuseNext = true
        },
      },
      publish: {
        label: '发送消息',
        fields: { topic: 'RX_POINT_CHANGE/RX3001', message: '1' },
        run: ({ topic, message }) => publish(topic, message),
      },
    },
  })

  return {
    publish,
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      if (away) return socket.destroy()
      sockets.handleUpgrade(request, socket, head, connection =>
        aedes.handle(createWebSocketStream(connection), request),
      )
    },
    close() {
      for (const socket of sockets.clients) socket.terminate()
      aedes.close()
    },
  }
}
