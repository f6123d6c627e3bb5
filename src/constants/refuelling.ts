/** With any other code, the lane's device is paused. */
export const LaneDevice = { idle: '1', serving: '2' } as const

/** The result of one check of the car, such as whether it stands the right way round. `none`: not checked yet. */
export const LaneCheck = { none: '0', right: '1', wrong: '2' } as const
export type LaneCheck = (typeof LaneCheck)[keyof typeof LaneCheck]

/** Who can open the car's tank at this hour: the robot and the driver, or only the driver. */
export const CoverHours = { both: '1', self: '2' } as const
export type CoverHours = (typeof CoverHours)[keyof typeof CoverHours]

export const Cover = { self: '1', robot: '2' } as const
export type Cover = (typeof Cover)[keyof typeof Cover]

export const CarFit = { none: '1', withoutCover: '2', whole: '3' } as const
export type CarFit = (typeof CarFit)[keyof typeof CarFit]

export const OilPay = { card: '2', phone: '3' } as const
export type OilPay = (typeof OilPay)[keyof typeof OilPay]

export const OilType = { amount: '1', full: '2' } as const
export type OilType = (typeof OilType)[keyof typeof OilType]
