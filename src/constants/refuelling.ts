/** What the device of a lane does; with anything else it pauses. */
export const LaneDevice = { idle: '1', serving: '2' } as const

/** What a lane finds of a car: whether the robot can serve it, and which way round it stands. */
export const LaneCheck = { none: '0', right: '1', wrong: '2' } as const
export type LaneCheck = (typeof LaneCheck)[keyof typeof LaneCheck]

/** Who can open tanks at this hour: the robot too, or only the driver. */
export const CoverHours = { both: '1', self: '2' } as const
export type CoverHours = (typeof CoverHours)[keyof typeof CoverHours]

/** Who opens the tank. */
export const Cover = { self: '1', robot: '2' } as const
export type Cover = (typeof Cover)[keyof typeof Cover]

/** Whether the robot can refuel a car, and open its tank. */
export const CarFit = { none: '1', withoutCover: '2', whole: '3' } as const
export type CarFit = (typeof CarFit)[keyof typeof CarFit]

/** What pays. */
export const OilPay = { card: '2', phone: '3' } as const
export type OilPay = (typeof OilPay)[keyof typeof OilPay]

/** How much is wanted. */
export const OilType = { amount: '1', full: '2' } as const
export type OilType = (typeof OilType)[keyof typeof OilType]
