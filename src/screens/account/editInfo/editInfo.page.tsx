/*
 * Picks the edit form for one detail of the profile from the page parameter type, and sets the
 * title to match. A missing or unknown type ends at a notice that leads to the profile page.
 */
import { PageNotice } from '@/components/lazy/PageNotice'
import { pages } from '@/constants/pages'
import { redirectTo } from '@/platform/navigation'
import { usePageParams, usePageTitle } from '@/platform/page'
import { ownValue } from '@/utils/ownValue'
import { BirthdayEditForm } from './BirthdayEditForm'
import { NameEditForm } from './NameEditForm'
import { PhoneEditForm } from './PhoneEditForm'

/**
 * The keys are the values that type may have. A new one needs a title here and a branch in the
 * component below.
 */
const titles: Record<string, string> = {
  nickName: '修改昵称',
  realName: '修改姓名',
  birthDate: '生日',
  phone: '修改手机号',
}

export default function ProfileEditPage() {
  const { type = '' } = usePageParams()
  usePageTitle(ownValue(titles, type))
  if (type === 'nickName' || type === 'realName') return <NameEditForm type={type} />
  if (type === 'birthDate') return <BirthdayEditForm />
  if (type === 'phone') return <PhoneEditForm />
  return (
    <PageNotice
      cause="notFound"
      title="请选择要修改的信息"
      action={{ text: '我的信息', run: () => redirectTo(pages.account.info()) }}
    />
  )
}
