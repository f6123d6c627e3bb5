/*
 * Shows the switches for personalised advertising and personalised content, each with its
 * explanation below. Their state lives in `settingModel` of the store: a tap dispatches the wanted
 * value, and the switch shows what the selector reads back. Nothing is awaited here, so these rows
 * pass no `busy`, unlike the notification switches. The text on advertising also holds a button
 * that opens the full privacy policy.
 */
import { openPrivacyPolicy } from '@/components/agreement/openTerms'
import { getDispatch } from '@/models/storeFactory'
import { useSelector } from '@/models/useSelector'
import { SwitchRow } from './SwitchRow'
import styles from './settings.module.css'

export default function PrivacySettingPage() {
  const { adSetting, contentSetting } = useSelector(({ settingModel }) => settingModel)
  const dispatch = getDispatch()
  return (
    <>
      <SwitchRow
        label="个性化广告推荐"
        isOn={adSetting}
        onSwitch={isOn => dispatch({ type: 'settingModel/updateAdSetting', payload: { adSetting: isOn } })}
      />
      <div className={styles.explanation}>
        <h2>个性化广告推荐说明</h2>
        <p>
          我们可能会将来自某项服务的个人信息、交易信息与来自其他服务所获得的信息结合起来，进行综合统计、分析或加工等处理，用来向您推荐或展示您可能感兴趣的产品/服务信息，或者通过系统向您展示个性化的第三方推广信息等”内容，明示存在定向推送或广告精准营销功能。
        </p>
        <p>
          您可以通过查看完整的
          <button type="button" onClick={openPrivacyPolicy}>
            《隐私政策》
          </button>
          来了解更详细的政策信息。
        </p>
      </div>
      <SwitchRow
        label="个性化内容推荐"
        isOn={contentSetting}
        onSwitch={isOn => dispatch({ type: 'settingModel/updateContentSetting', payload: { contentSetting: isOn } })}
      />
      <div className={styles.explanation}>
        <h2>个性化内容推荐说明</h2>
        <p>
          为开展数据分析和更好改善平台服务，我们会收集您的信息，作出特征模型并进行用户画像，以为您提供更加个性化、便捷的服务。
        </p>
      </div>
    </>
  )
}
