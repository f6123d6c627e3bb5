/** The drivers that the sandbox knows from the start; 林小满 is the one with coupons, rights and a car. */
export const drivers = {
  林小满: { id: 20001, phone: '13800000001' },
  周明: { id: 20002, phone: '13800000002' },
}
