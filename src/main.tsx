import { createRoot } from 'react-dom/client'
import { startApp } from '@/app/startApp'
import { provideNative } from '@/platform/native'
import { sandboxPhone } from '../sandbox/phone/phone'

declare const __SANDBOX__: boolean

provideNative(__SANDBOX__ ? sandboxPhone() : window.carwashShell)

// a phone that is too old reads so in its place
const place = document.getElementById('app')
if (place) startApp().then(app => createRoot(place).render(app))
