import './session'
import { createRoot } from 'react-dom/client'
import { startApp } from '@/app/startApp'
import { provideNative } from '@/platform/native'
import { sandboxPhone } from '../sandbox/phone/phone'

declare const __SANDBOX__: boolean

provideNative(__SANDBOX__ ? sandboxPhone() : window.carwashShell)

// a phone that is too old reads so in its place
const place = document.getElementById('app')
// inside itself it would show anybody's page under a title of the operator's
if (window.frameElement) parent.location.hash = location.hash
else if (place) startApp().then(app => app && createRoot(place).render(app))
