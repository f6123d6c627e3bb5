import { renderToStaticMarkup } from 'react-dom/server'
import { IndexOutline } from '../src/pages/index/IndexOutline'

export const outline = () => renderToStaticMarkup(<IndexOutline />)
