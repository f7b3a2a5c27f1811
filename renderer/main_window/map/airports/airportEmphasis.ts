import { byZoom } from '@app/map/layers/byZoom';
import { pointFeature } from '@app/map/layers/pointFeature';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import type { ExpressionSpecification, Map as MapLibreMap } from 'maplibre-gl';

type OpacityStops = readonly (readonly [zoom: number, opacity: number])[];
type Opacity = number | ExpressionSpecification;

/** The airports that the others stand back for. */
export interface EmphasizedAirports {
  selectedIcao: string | null;
  planIcaos: readonly string[];
}

export const OPACITY = {
  full: [[0, 1]],
  glow: [
    [5, 0.3],
    [8, 0.18],
  ],
  halo: [
    [0, 0.6],
    [4, 0.85],
    [8, 0.95],
  ],
  dot: [
    [0, 0.7],
    [4, 0.8],
    [8, 1],
  ],
} satisfies Record<string, OpacityStops>;

type OpacityProperty = 'icon-opacity' | 'circle-opacity' | 'circle-stroke-opacity';

const MARKER_OPACITIES: [layerId: string, property: OpacityProperty, stops: OpacityStops][] = [
  ['airports-custom', 'icon-opacity', OPACITY.full],
  ['airports-glow', 'circle-opacity', OPACITY.glow],
  ['airports-halo', 'circle-opacity', OPACITY.halo],
  ['airports', 'circle-opacity', OPACITY.dot],
  ['airports', 'circle-stroke-opacity', OPACITY.full],
  ['airports-favorite', 'icon-opacity', OPACITY.full],
];

const MARKER_DIM = 0.4;
const LABEL_DIM = 0.26;
/** The zoom levels between which an open airport's own drawing takes the place of its marker. */
const FADE_OUT = { from: 11, to: 13 };
/** From here on nobody sees it any more. */
export const MARKER_GONE_ZOOM = 12.5;

/** The layer, and its source. */
export const OPEN_AIRPORT_LABEL = 'airport-labels-open';

/**
 * The opacity of markers: dimmed outside the plan, where there is one, and fading for the selected
 * airport as its details come up.
 */
export function airportEmphasisOpacity(
  stops: OpacityStops,
  { selectedIcao, planIcaos }: EmphasizedAirports,
  dim = MARKER_DIM,
): Opacity {
  const emphasized = selectedIcao === null ? planIcaos : [...planIcaos, selectedIcao];
  const dimmed = (opacity: number): Opacity =>
    planIcaos.length === 0
      ? opacity
      : ['case', ['in', ['get', 'icao'], ['literal', [...emphasized]]], opacity, opacity * dim];

  const last = dimmed(stops.at(-1)?.[1] ?? 1);
  if (selectedIcao === null && stops.length === 1) return last;
  const byAirport = stops.map(([zoom, opacity]) => [zoom, dimmed(opacity)] as const);
  if (selectedIcao === null) return byZoom(...byAirport);
  return byZoom(
    ...byAirport,
    [FADE_OUT.from, last],
    [FADE_OUT.to, ['case', ['==', ['get', 'icao'], selectedIcao], 0, last]],
  );
}

/** Brings the selected airport and those of the plan forward. */
export function emphasizeAirports(map: MapLibreMap, emphasized: EmphasizedAirports): void {
  for (const [layerId, property, stops] of MARKER_OPACITIES) {
    if (map.getLayer(layerId)) {
      map.setPaintProperty(layerId, property, airportEmphasisOpacity(stops, emphasized));
    }
  }
  if (!map.getLayer('airport-labels')) return;
  map.setPaintProperty(
    'airport-labels',
    'text-opacity',
    airportEmphasisOpacity(OPACITY.full, emphasized, LABEL_DIM),
  );
}

/** Has the open airport named from any height. The plan names its own airports. */
export function nameOpenAirport(
  map: MapLibreMap,
  airports: readonly AirportSummary[],
  { selectedIcao, planIcaos }: EmphasizedAirports,
): void {
  const open = findAirport(airports, selectedIcao ?? '');
  const isNamed = open && planIcaos.includes(open.icao.toUpperCase());
  const label = open && pointFeature(open, { icao: open.icao, isCustom: open.isCustom ? 1 : 0 });
  setGeoJsonSource(map, OPEN_AIRPORT_LABEL, {
    type: 'FeatureCollection',
    features: label && !isNamed ? [label] : [],
  });
}
