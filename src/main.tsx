import { createRoot } from 'react-dom/client'
import { startApp } from '@/app/startApp'
import { provideNative } from '@/platform/native'
import { sandboxPhone } from '../sandbox/phone/phone'

declare const __SANDBOX__: boolean

provideNative(__SANDBOX__ ? sandboxPhone() : window.carwashShell)

startApp().then(app => createRoot(document.getElementById('app') as HTMLElement).render(app))
