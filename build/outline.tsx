/*
 * Renders the outlines of the main page and of the pages in `scannedScreens` to static HTML, which
 * the build writes into index.html.
 */
import { renderToStaticMarkup } from 'react-dom/server'
import { PageHeaderBar } from '../src/app/page/PageHeaderBar'
import { oldAddresses, pageTable } from '../src/app/pageTable'
import { PageHeader } from '../src/components/header/PageHeader'
import { MachineOutline } from '../src/machine/arrival/MachineOutline'
import { IndexOutline } from '../src/screens/main/IndexOutline'
import { scannedScreens } from './chunks'

export const outline = () => renderToStaticMarkup(<IndexOutline />)

/**
 * An old address joins a page's paths when its function, called without parameters, leads to that
 * page. `openFirstPage` looks the current path up among them.
 */
export const scannedPages = () =>
  pageTable
    .filter(([_path, screen]) => Object.values(scannedScreens).flat().includes(screen))
    .map(([path, screen, config = {}]) => ({
      paths: [path, ...Object.keys(oldAddresses).filter(old => oldAddresses[old]?.({}) === path)],
      screen,
      outline: renderToStaticMarkup(
        <>
          {config.ownHeader ? <PageHeader title={config.title} /> : <PageHeaderBar config={config} />}
          <MachineOutline label="加载中" />
        </>,
      ),
    }))
