import type { IncomingMessage, ServerResponse } from 'node:http'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { addAccountPictures } from './accountPictures'
import { addBroker } from './broker'
import { addBucket } from './bucket'
import { addCampaigns } from './campaigns'
import { createClock } from './clock'
import { addCodes } from './codes'
import { addCoupons } from './coupons'
import { createDesk } from './desk/desk'
import { decline, Refusal, refuse } from './envelope'
import { addLogins } from './logins'
import { addMembers } from './members'
import { addOperations } from './operations'
import { addParking } from './parking'
import { addPartnerUsers } from './partnerUsers'
import { addPayments } from './payments'
import { addPictures } from './pictures'
import { addRecords } from './records'
import { addRedemptions } from './redemptions'
import { addResources } from './resources'
import { addStations } from './stations'
import { addSurvey } from './survey'
import { addSystem } from './system'
import { addUsers } from './users'
import { addVehicles } from './vehicles'
import { addWashes } from './washes'
import { addWebPages } from './web/webPages'

/** A stand-in for the operator's service, with a state of its own. */
export function createSandbox() {
  const app = new Hono()
  const desk = createDesk(app)
  const users = addUsers(app, desk)
  addLogins(app, desk, users)
  addRecords(app, desk)
  const broker = addBroker(app, desk)
  addOperations(app, users)
  addSystem(app, desk)
  addBucket(app, desk)
  addPictures(app)
  addResources(app)
  addCodes(app)
  addWebPages(app)
  addAccountPictures(app)
  const { stations } = addStations(app, users)
  addParking(app)
  const { pointsOf } = addMembers(app, desk, users)
  const { couponsOf } = addCoupons(app, users, stations)
  const clock = createClock(desk)
  addCampaigns(app, desk, users, couponsOf)
  addRedemptions(app, desk, users, couponsOf)
  addSurvey(app, desk)
  addVehicles(app, users)
  addPartnerUsers(app, desk)
  const payments = addPayments(app, desk, clock)
  addWashes(app, desk, { users, stations, pointsOf, couponsOf, payments, clock, publish: broker.publish })

  app.notFound(context => refuse(context, `没有这个接口：${context.req.path}`, 404))
  app.onError((error, context) => {
    if (error instanceof Refusal) return decline(context, error.message, error.code)
    console.error(error)
    return refuse(context, '沙盒出错了', 500)
  })

  return {
    request: app.request,
    answer: getRequestListener(app.fetch) as (request: IncomingMessage, response: ServerResponse) => void,
    /** Connections of the event broker. */
    upgrade: broker.upgrade,
    close() {
      clock.stop()
      broker.close()
    },
  }
}
