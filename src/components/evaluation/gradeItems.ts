/** What drivers grade, by the ids that the service knows. */
const gradeItems = [
  { gradeId: '2', name: '清洁效果' },
  { gradeId: '1', name: '设备状况' },
  { gradeId: '3', name: '环境卫生' },
]
export type GradeItem = (typeof gradeItems)[number]

const CLEANING = '2'

/** In a bay the drivers clean for themselves. */
export const gradeItemsOf = (serviceType?: 'A0') =>
  gradeItems.filter(({ gradeId }) => serviceType !== 'A0' || gradeId !== CLEANING)
