/*
 * Answers the app's questions about its setup: code lists, single parameters and new versions.
 * Codes and parameters are fixed tables, where an unknown key gives an empty list or null. The
 * version on offer can change while the service runs: the desk's switches replace it, and the
 * app's next request sees the change.
 */
import type { Hono } from 'hono'
import type { SentAppVersion, SentSystemCode } from '../../src/api/system'
import { EDeviceType, EUpdateForce } from '../../src/constants/system'
import type { Desk } from '../desk/desk'
import { sandboxSettings } from '../settings'
import { answer } from './envelope'

/**
 * Keyed by the sysType of the request. The phone numbers are read from the settings once, when the
 * module loads, so a later change to the settings does not reach them.
 */
const codes: Record<string, SentSystemCode[]> = {
  customer: [
    { sysCode: 'customer_telephone', sysContent: sandboxSettings.officialPhone },
    { sysCode: 'security_line', sysContent: sandboxSettings.safePhone },
  ],
  // the steps of a robot's wash: name, name of the next step and picture
  stepType: [
    { sysCode: '4', extend1: '扫描', extend2: '高压预洗', extend3: '/wash/stages/rinse.svg' },
    { sysCode: '5', extend1: '预洗', extend2: '泡沫喷洒', extend3: '/wash/stages/foam.svg' },
    { sysCode: '1', extend1: '泡沫', extend2: '高压冲洗', extend3: '/wash/stages/rinse.svg' },
    { sysCode: '2', extend1: '冲洗', extend2: '强力风干', extend3: '/wash/stages/dry.svg' },
    { sysCode: '6', extend1: '风干', extend2: '完成', extend3: '/wash/stages/done.svg' },
    { sysCode: '7', extend1: '完成', extend2: '', extend3: '' },
  ],
}

/**
 * The route falls back with ??, so a parameter of 0 would still be sent as 0 and not as null.
 */
const parameters: Record<string, string | number> = {
  TICKET_NEAREST_USABLE_FACTORY_DISTANCE: 50_000,
}

export function addSystem(app: Hono, desk: Desk) {
  app.get('/sys/sysCode/getlist', context => answer(context, codes[context.req.query('sysType') ?? ''] ?? []))
  app.get('/sys/parameters/findSysParams', context =>
    answer(context, parameters[context.req.query('code') ?? ''] ?? null),
  )
  addVersions(app, desk)
}

/**
 * The template for an offer. Its address also fills the desk's form and stands in when that field
 * is not sent; the update status always comes from the form.
 */
const newest = {
  appVersion: '9.0.0',
  deviceType: EDeviceType.android,
  downloadUrl: 'https://apps.example.com/washcar.apk',
  versionDesc: '新增机器人洗车实时进度<br/>优惠券支持查看可用站点<br/>修复已知问题',
  updateStatus: EUpdateForce.notMandatory,
} satisfies SentAppVersion

/** Offers no newer version by itself, because the app would then always open with a dialog. */
function addVersions(app: Hono, desk: Desk) {
  // Holds no version or one. It is a list because the app expects one, and an empty list means
  // that there is nothing to install.
  let offered: SentAppVersion[] = []
  // Reads the variable at each request and does not look at the query, so every device is told of
  // the same Android version.
  app.get('/sys/appVersion/get', context => answer(context, offered))
  desk.addPanel('versions', {
    title: '应用版本',
    state: () => offered,
    switches: {
      offer: {
        label: '发布新版本',
        fields: {
          updateStatus: { [EUpdateForce.mandatory]: '强制更新', [EUpdateForce.notMandatory]: '可选更新' },
          downloadUrl: newest.downloadUrl,
        },
        run({ updateStatus, downloadUrl = newest.downloadUrl }) {
          // The form's choices are keys of an object and therefore text, while the status is sent
          // as a number. A new array replaces the old one, so offering twice leaves a single
          // version.
          offered = [{ ...newest, updateStatus: Number(updateStatus), downloadUrl }]
        },
      },
      withdraw: {
        label: '撤回',
        run() {
          // Back to the state at the start; an app that asks from now on finds no update.
          offered = []
        },
      },
    },
  })
}
