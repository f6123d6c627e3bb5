// A purchase may be unfinished when the app starts. It is then followed without the page that sold it.
import '@/buying/pointOrder/usePointOrder'
import '@/machine/order/washPurchase'
import '@/screens/inBay/robot/robotTimePurchase'
import '@/screens/refuelling/order/useRefuelOrder'
import '@/screens/refuelling/shared/useRefuelPayment'
import '@/screens/rentedBay/shared/bayPurchase'
