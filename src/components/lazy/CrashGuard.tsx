import { Component, type ReactNode } from 'react'
import { PageNotice } from './PageNotice'

/** When one page crashes, it shows a notice, and the pages below it still work. */
export class CrashGuard extends Component<{ children: ReactNode }, { crashed: boolean }> {
  override state = { crashed: false }

  static getDerivedStateFromError = () => ({ crashed: true })

  override render() {
    if (!this.state.crashed) return this.props.children
    return (
      <PageNotice
        cause="broken"
        title="页面出错了"
        action={{ text: '重新打开', run: () => this.setState({ crashed: false }) }}
      />
    )
  }
}
