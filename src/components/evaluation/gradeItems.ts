const gradeItems = [
  { gradeId: '2', name: '清洁效果' },
  { gradeId: '1', name: '设备状况' },
  { gradeId: '3', name: '环境卫生' },
]
export type GradeItem = (typeof gradeItems)[number]

const CLEANING = '2'

/** At a rented bay drivers clean the car themselves, so they don't grade the cleaning. */
export const gradeItemsOf = (serviceType?: 'A0') =>
  gradeItems.filter(({ gradeId }) => serviceType !== 'A0' || gradeId !== CLEANING)
