/** 林小满 has coupons, rights and cars from the start. 周明 is the other driver, who may occupy a machine. */
export const drivers = {
  林小满: { id: 20001, phone: '13800000001' },
  周明: { id: 20002, phone: '13800000002' },
}
