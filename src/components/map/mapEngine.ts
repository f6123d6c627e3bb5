/*
 * Draws the station map with OpenLayers and returns functions through which the caller changes it.
 * The route, the driver's position and the chosen places each have their own vector source, which
 * is emptied and refilled on every change. The stations go to a separate pin layer instead, which
 * draws during the route layer's rendering, and taps on them are worked out by `pinAt`. All
 * functions share one `view`, so a new movement first cancels the one still running. The caller
 * has to call `remove` when the map's element goes away.
 */
import Feature from 'ol/Feature'
import LineString from 'ol/geom/LineString'
import Point from 'ol/geom/Point'
import { defaults as usualInteractions } from 'ol/interaction/defaults'
import TileLayer from 'ol/layer/Tile'
import VectorLayer from 'ol/layer/Vector'
import OlMap from 'ol/Map'
import { fromLonLat } from 'ol/proj'
import ImageTile from 'ol/source/ImageTile'
import VectorSource from 'ol/source/Vector'
import Circle from 'ol/style/Circle'
import Fill from 'ol/style/Fill'
import Icon from 'ol/style/Icon'
import Stroke from 'ol/style/Stroke'
import Style from 'ol/style/Style'
import Text from 'ol/style/Text'
import View from 'ol/View'
import type { LatLng } from '@/api/records'
import type { IFactoryMarker } from '../station/stationMarkers'
import { pinAt } from './geometry'
import { createPinLayer } from './pinLayer'
import { pinOf } from './pins'
import { loadTile } from './tiles'

export interface Place extends LatLng {
  title: string
}

interface Taps {
  onStation: (marker: IFactoryMarker) => void
  onGround: () => void
}

const ZOOM = 13
/**
 * Read once when the module loads; people who prefer less motion get movements without duration.
 */
const MOVE = matchMedia('(prefers-reduced-motion: reduce)').matches ? 0 : 280

/**
 * OpenLayers takes the longitude first and works in projected metres, so every coordinate passes
 * through here or `placeOf`.
 */
const at = ({ lat, lng }: LatLng) => fromLonLat([lng, lat])
const placeOf = ({ latitude, longitude }: IFactoryMarker) => fromLonLat([longitude, latitude])

const pinStyle = (name: string, big: boolean, zIndex: number, text?: Text) => {
  const { canvas, scale } = pinOf(name, big)
  // The anchor puts the middle of the image's lower edge on the coordinate, which `pinAt` likewise
  // takes as the tip of the pin.
  const image = new Icon({ img: canvas, width: canvas.width * scale, anchor: [0.5, 1] })
  return new Style({ image, zIndex, text })
}

/**
 * The positive offset puts the title below the tip of the pin, and the white outline keeps it
 * readable on any ground.
 */
const titleOf = (text: string) =>
  new Text({
    text,
    font: '600 15px -apple-system, "PingFang SC", "Noto Sans CJK SC", sans-serif',
    offsetY: 14,
    fill: new Fill({ color: '#333' }),
    stroke: new Stroke({ color: '#fff', width: 4 }),
  })

const meStyles = [
  new Style({ image: new Circle({ radius: 18, fill: new Fill({ color: 'rgb(47 111 224 / 18%)' }) }) }),
  new Style({
    image: new Circle({
      radius: 8,
      fill: new Fill({ color: '#2f6fe0' }),
      stroke: new Stroke({ color: '#fff', width: 3 }),
    }),
  }),
]

/**
 * The wider white line is drawn first, so 1.5 px of it show on each side of the green one.
 */
const routeStyles = [
  new Style({ stroke: new Stroke({ color: '#fff', width: 9 }) }),
  new Style({ stroke: new Stroke({ color: '#6ABD08', width: 6 }) }),
]

const spot = (coordinate: number[], style: Style | Style[]) => {
  const feature = new Feature(new Point(coordinate))
  feature.setStyle(style)
  return feature
}

export function createMap(target: HTMLElement, start: LatLng, covered: number, { onStation, onGround }: Taps) {
  const pins = createPinLayer()
  const route = new VectorSource()
  const me = new VectorSource()
  const chosen = new VectorSource()
  const padding = [0, 0, covered, 0]
  const view = new View({ padding, center: at(start), zoom: ZOOM, minZoom: 4, maxZoom: 18, enableRotation: false })
  // The stations shown last, kept here for the click handler, which has to test the same list that
  // is drawn.
  let markers: IFactoryMarker[] = []

  const routeLayer = new VectorLayer({ source: route, style: routeStyles })
  // The pins are drawn right after the route, before the layers of the position and the chosen
  // pins.
  routeLayer.on('postrender', pins.draw)
  const map = new OlMap({
    target,
    view,
    // three pixels per point would slow the map down, and nobody would see a difference
    pixelRatio: Math.min(devicePixelRatio, 2),
    // decoding more tiles at once would make dragging jerky
    maxTilesLoading: 6,
    controls: [],
    interactions: usualInteractions({ altShiftDragRotate: false, pinchRotate: false, shiftDragZoom: false }),
    layers: [
      new TileLayer({
        source: new ImageTile({ loader: loadTile, maxZoom: 18, transition: 0 }),
        // a tile takes up to 1 MB of memory, and about 12 tiles fill the screen
        cacheSize: 64,
      }),
      routeLayer,
      new VectorLayer({ source: me }),
      new VectorLayer({ source: chosen }),
    ],
  })
  // Only stations can be tapped: a tap on the chosen place or the driver's position counts as
  // ground unless a station's pin is within reach.
  map.on('click', ({ pixel }) => {
    const tapped = pinAt(markers, pixel, marker => map.getPixelFromCoordinate(placeOf(marker)))
    if (tapped) onStation(tapped)
    else onGround()
  })

  const replace = (source: VectorSource, features: Feature[]) => {
    // `true` removes the old features without an event for each one.
    source.clear(true)
    source.addFeatures(features)
  }

  return {
    /** Something covers the lower part of the map: the centre moves up, the ground stays in place. */
    cover(height: number) {
      view.padding = [0, 0, height, 0]
    },
    look(centre: LatLng, zoom?: number) {
      view.cancelAnimations()
      // Without `zoom` the map keeps its present zoom.
      view.animate({ center: at(centre), zoom, duration: MOVE })
    },
    showStations(list: IFactoryMarker[]) {
      markers = list
      pins.show(list)
      // New pins change no OpenLayers source, so the map has to be told to draw a frame, in which
      // `pins.draw` runs.
      map.render()
    },
    // Both pins are replaced together, so leaving one out removes it. The station's higher
    // `zIndex` puts it above the place if they overlap.
    showChosen(station?: IFactoryMarker, place?: Place) {
      replace(chosen, [
        ...(place ? [spot(at(place), pinStyle('poi', false, 1, titleOf(place.title)))] : []),
        ...(station ? [spot(placeOf(station), pinStyle(station.appIcon, true, 2))] : []),
      ])
    },
    showMe: (position?: LatLng) => replace(me, position ? [spot(at(position), meStyles)] : []),
    // An empty line clears the route.
    showRoute: (line: LatLng[]) => replace(route, line.length ? [new Feature(new LineString(line.map(at)))] : []),
    fit(line: LatLng[], maxZoom = 15) {
      view.cancelAnimations()
      // a new map doesn't know its size yet, and without a size it can't fit the line
      map.updateSize()
      // The padding runs top, right, bottom, left and comes on top of the covered part set by
      // `cover`. `maxZoom` keeps a very short line from filling the screen.
      view.fit(new LineString(line.map(at)), { padding: [110, 40, 40, 40], maxZoom, duration: MOVE })
    },
    // Works without `this`, so `StationMap` can hand it to React directly as the cleanup of an
    // effect.
    remove() {
      map.setTarget(undefined)
      map.dispose()
    },
  }
}
