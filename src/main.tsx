import { createRoot } from 'react-dom/client'
import { startApp } from '@/app/startApp'
import { provideNative } from '@/platform/native'
import { sandboxPhone } from '../sandbox/phone/phone'

declare const __SANDBOX__: boolean

if (__SANDBOX__) provideNative(sandboxPhone())

createRoot(document.getElementById('app') as HTMLElement).render(startApp())
