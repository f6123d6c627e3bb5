import { renderToStaticMarkup } from 'react-dom/server'
import { IndexOutline } from '../src/screens/main/IndexOutline'

export const outline = () => renderToStaticMarkup(<IndexOutline />)
