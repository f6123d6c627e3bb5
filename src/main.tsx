import './session'
import { createRoot } from 'react-dom/client'
import { startApp } from '@/app/startApp'
import { provideNative } from '@/platform/native'
import { sandboxPhone } from '../sandbox/phone/phone'

declare const __SANDBOX__: boolean

provideNative(__SANDBOX__ ? sandboxPhone() : window.carwashShell)

// missing on phones that are too old, where index.html shows a message instead
const place = document.getElementById('app')
// the app doesn't start in a frame of itself: there it could show any web page as if it were the operator's
if (window.frameElement) parent.location.hash = location.hash
else if (place) startApp().then(app => app && createRoot(place).render(app))
window.hasAppBegun = true
