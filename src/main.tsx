import { createRoot } from 'react-dom/client'
import { sandboxPhone } from '../sandbox/phone/phone'
import { startApp } from './app/startApp'
import { provideNative } from './platform/native'

declare const __SANDBOX__: boolean

if (__SANDBOX__) provideNative(sandboxPhone())

createRoot(document.getElementById('app') as HTMLElement).render(startApp())
