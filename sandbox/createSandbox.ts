/*
 * Puts the whole sandbox together on one Hono app and hands back the ways to reach it and to shut
 * it down. Each `add…` function gets the app, the desk or both, along with the parts that earlier
 * ones returned, such as users, stations, coupons, payments and the clock. The order of the calls
 * therefore follows these dependencies. The error handlers at the end cover whatever the parts
 * don't answer themselves.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { getRequestListener } from '@hono/node-server'
import { Hono } from 'hono'
import { addBays } from './bays/addBays'
import { addClub } from './club/club'
import { addBankOffer } from './coupons/bankOffer'
import { addCampaigns } from './coupons/campaigns'
import { addCoupons } from './coupons/coupons'
import { addRedemptions } from './coupons/redemptions'
import { addRightCalls } from './coupons/rightCalls'
import { createDesk } from './desk/desk'
import { addFuel } from './fuel/addFuel'
import { addClubProducts } from './mall/clubProducts'
import { addGifts } from './mall/gifts'
import { addGoodsPictures } from './mall/goodsPictures'
import { addMallGoods } from './mall/mallGoods'
import { addPackages } from './mall/packages'
import { addPointOrders } from './mall/pointOrders'
import { addProducts } from './mall/products'
import { addSampleOrders } from './mall/sampleOrders'
import { addMap } from './map/map'
import { addPayments } from './orders/payments'
import { addWashes } from './orders/washes'
import { addAccountPictures } from './people/accountPictures'
import { addFeedback } from './people/feedback'
import { addLogins } from './people/logins'
import { addMembers } from './people/members'
import { addMessages } from './people/messages'
import { addProfile } from './people/profile'
import { addSurvey } from './people/survey'
import { addUsers } from './people/users'
import { addVehicles } from './people/vehicles'
import { addDriverPhones } from './phone/driverPhones'
import { addBroker } from './service/broker'
import { addBucket } from './service/bucket'
import { addCalls } from './service/calls'
import { createClock } from './service/clock'
import { addCodes } from './service/codes'
import { decline, Refusal, refuse } from './service/envelope'
import { addForms } from './service/forms'
import { addNews } from './service/news'
import { addOperations } from './service/operations'
import { addPictures } from './service/pictures'
import { addRecords } from './service/records'
import { addResources } from './service/resources'
import { addSounds } from './service/sounds'
import { addSystem } from './service/system'
import { addParking } from './stations/parking'
import { addPartnerUsers } from './stations/partnerUsers'
import { addStations } from './stations/stations'
import { addClubPages } from './web/clubPages'
import { addWebPages } from './web/webPages'

/**
 * Everything is created inside the call, so two sandboxes have their own app, desk, clock and
 * broker. `gallery` is only passed to the desk, which shows a link when it is given.
 */
export function createSandbox({ gallery }: { gallery?: string } = {}) {
  const app = new Hono()
  // The desk comes first because most parts are given it. Its routes are thereby registered first
  // too, and Hono tries routes in that order: a later POST route of the form /sandbox/A/B would be
  // reached only after the desk's own.
  const desk = createDesk(app, gallery)
  addCalls(app, desk)
  // Nearly all that follows looks up drivers through this, so it has to exist before logins,
  // operations, stations and coupons.
  const users = addUsers(app, desk)
  addProfile(app, users)
  addLogins(app, desk, users)
  addDriverPhones(app, users)
  addRecords(app, desk)
  const broker = addBroker(app, desk)
  // Kept whole as well as taken apart, since the bays need only `currentBayUser` while the fuel
  // lane gets all of it.
  const operations = addOperations(app, desk, users)
  const { currentBayUser } = operations
  addSystem(app, desk)
  addBucket(app, desk)
  addPictures(app)
  addResources(app)
  addNews(app)
  addForms(app, desk)
  addSounds(app)
  addCodes(app)
  addWebPages(app)
  addClubPages(app)
  addAccountPictures(app)
  const { stations } = addStations(app, desk, users)
  addMap(app, desk, stations)
  addParking(app)
  const { pointsOf, levelOf } = addMembers(app, desk, users)
  // Needs the stations, and is needed by the coupons on the next line.
  const packages = addPackages(app, stations)
  const { couponsOf, everyCoupon } = addCoupons(app, users, stations, packages)
  // One clock for payments, bays, fuel, point orders and washes, so that they run on the same time
  // and `close` has a single clock to stop.
  const clock = createClock(desk)
  addCampaigns(app, desk, users, couponsOf)
  addRedemptions(app, desk, users, couponsOf)
  addBankOffer(app, users, couponsOf)
  addMessages(app, desk, users)
  addFeedback(app, desk, users)
  addSurvey(app, desk)
  addVehicles(app, users)
  addPartnerUsers(app, desk)
  // Has to follow the clock and precede the bays, fuel, point orders and washes, which are handed
  // it.
  const payments = addPayments(app, desk, clock)
  addBays(app, desk, { users, clock, payments, publish: broker.publish, currentBayUser })
  addFuel(app, desk, { users, clock, payments, publish: broker.publish, ...operations })
  const products = addProducts(app)
  // Joins users, stations and products, so it can't move above any of them; the club, goods,
  // sample orders and washes use its result.
  const ownedRights = addRightCalls(app, { users, stations, products })
  addClub(app, desk, { users, rights: ownedRights, couponsOf, everyCoupon, pointsOf })
  addClubProducts({ products, packages, couponsOf })
  addMallGoods(desk, { products, packages, couponsOf, ownedRights })
  addGoodsPictures(app)
  const pointOrders = addPointOrders(app, desk, { users, products, payments, clock, pointsOf, levelOf })
  addGifts(app, desk, { users, products, packages, pointOrders })
  // Takes no app: it works on the orders and rights made above and so comes after both.
  addSampleOrders({ users, products, pointOrders, ownedRights })
  addWashes(app, desk, { users, stations, pointsOf, couponsOf, ownedRights, payments, clock, publish: broker.publish })

  // Names the path in the reply, which shows at once which call the sandbox lacks.
  app.notFound(context => refuse(context, `没有这个接口：${context.req.path}`, 404))
  // A `Refusal` thrown anywhere in a handler becomes an ordinary declined answer with its own
  // message and code, and isn't logged. Any other error is logged and answered with 500. The fuel
  // calls have an error handler of their own and don't get here.
  app.onError((error, context) => {
    if (error instanceof Refusal) return decline(context, error.message, error.code)
    console.error(error)
    return refuse(context, '沙盒出错了', 500)
  })

  // Hono binds `request` and `fetch` to the app, so they can be passed on without it. `request`
  // answers in memory, as the tests use it, and `answer` serves Node's own request and response.
  return {
    request: app.request,
    answer: getRequestListener(app.fetch) as (request: IncomingMessage, response: ServerResponse) => void,
    upgrade: broker.upgrade,
    // Stops what outlives a single request; whoever creates a sandbox has to call it.
    close() {
      clock.stop()
      broker.close()
    },
  }
}
