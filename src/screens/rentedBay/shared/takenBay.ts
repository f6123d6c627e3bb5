/** Asked before the driver ends somebody else's time at a bay, or moves their machine. */
export const takenBay = {
  title: '现在开始吗？',
  info: '确认没人在洗车，现在我要使用',
  cancel: true,
  btnText: '确认',
} as const
