/*
 * Draws a flight plan on the map: its route, missed approaches, waypoints, labels, tops and
 * alternate. The plan is first turned into GeoJSON features, one source per group, and style
 * layers then pick their features by source and filter. What the layers need to know, such as the
 * kind of a line or the rank of a name, travels in the feature properties, so the two sides must
 * agree on property names. Drawing fills the sources before it adds the layers, and removal walks
 * the same layer list to find what belongs to each source.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import { removeLayers } from '@app/map/layers/removeLayers';
import { showLayers } from '@app/map/layers/showLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { NAME_ANCHORS, showBesideLine } from '@app/map/lines/labelSides';
import { showLineLabels } from '@app/map/lines/lineLabels';
import { showPolarLines } from '@app/map/lines/polarLines';
import { routeLine, splitAtMapEdge } from '@app/map/lines/routeLine';
import { navLabelSizeByZoom } from '@app/map/navigation/navLabelSizeByZoom';
import type { UnitFormatters } from '@app/units/unitFormatters';
import type { Position } from '@common/geo/position';
import type { EnrichedFlightPlan, ProcedurePath } from '@common/plan/enrichedPlan';
import type { Feature } from 'geojson';
import type {
  ExpressionSpecification,
  LineLayerSpecification,
  Map as MapLibreMap,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { legLabelFeatures, procedureNameFeatures } from './legLabels';
import { type RouteSegment, routeSegments } from './routeSegments';
import {
  LEG_TEXT_PX,
  legTextSize,
  planCasingWidth,
  planLineWidth,
  ROUTE_COLORS,
  ROUTE_LINE_OPACITY,
  routeLineWidth,
} from './routeStyle';
import type { PlanTops } from './usePlanTops';
import { topFeatures, waypointFeatures } from './waypointFeatures';

/**
 * These ids tie three places together: the layers that read a source, the code that fills it, and
 * the removal. A new source has to be added to all of them.
 */
const ROUTE = 'flightplan-route-source';
const WAYPOINTS = 'flightplan-waypoints-source';
const LEG_LABELS = 'flightplan-leg-labels-source';
const PROCEDURE_NAMES = 'flightplan-procedure-names-source';
const TOPS = 'flightplan-tops-source';
const ALTERNATE = 'flightplan-alternate-source';

/**
 * Ordinary route segments carry no such property; the lookup then gives null, the comparison is
 * false, and they fall to the layers that negate this filter.
 */
const IS_MISSED: ExpressionSpecification = ['==', ['get', 'missed'], true];
const ROUND = { 'line-cap': 'round', 'line-join': 'round' } as const;
const WHITE = '#ffffff';
/**
 * Puts the arrow image and the text beside it on a common middle line, where sections of a
 * formatted text would otherwise sit on the baseline.
 */
const CENTERED = { 'vertical-align': 'center' } as const;

/** A name on a plate that is as large as the text. */
const ON_PLATE: SymbolLayerSpecification['layout'] = {
  'icon-image': ['get', 'plate'],
  'icon-text-fit': 'both',
  'icon-text-fit-padding': [2, 5, 2, 5],
};

/**
 * The angle is measured against the map and not the screen, so the text keeps to its line when the
 * map is turned.
 */
const ALONG_LINE: SymbolLayerSpecification['layout'] = {
  'text-rotate': ['get', 'rotate'],
  'text-rotation-alignment': 'map',
};

/**
 * Text and icon rotate independently in MapLibre, so the plate needs the same angle and alignment
 * as its text or it would stay level behind it.
 */
const NAME_ON_LINE: SymbolLayerSpecification['layout'] = {
  ...ON_PLATE,
  ...ALONG_LINE,
  'text-size': navLabelSizeByZoom(9),
  'icon-rotate': ['get', 'rotate'],
  'icon-rotation-alignment': 'map',
};

/** The arrow shows which way the leg goes. */
const LEG_TEXT: ExpressionSpecification = [
  'case',
  ['==', ['get', 'arrow'], 'back'],
  ['format', ['image', 'route-leg-arrow-back'], CENTERED, ' ', {}, ['get', 'detail'], CENTERED],
  ['format', ['get', 'detail'], CENTERED, ' ', {}, ['image', 'route-leg-arrow-forward'], CENTERED],
];

/**
 * Used twice on the same source, split by sortKey: the names with key 0 get a layer of their own
 * at the very top, the ones above 0 a lower one. The end names thus find their places before the
 * others. Within a layer the lower key is placed first and wins where names collide.
 */
const names = (id: string, filter: ExpressionSpecification): SymbolLayerSpecification => ({
  id,
  type: 'symbol',
  source: WAYPOINTS,
  filter: ['all', filter, ['!=', ['get', 'label'], '']],
  layout: {
    ...ON_PLATE,
    // From far away a long plan has more names than one can read.
    'icon-padding': byZoom([3, 10], [6, 2]),
    'text-field': ['get', 'label'],
    'text-font': mapFontStack('bold'),
    'text-size': navLabelSizeByZoom(10),
    'text-letter-spacing': 0.1,
    'text-variable-anchor-offset': NAME_ANCHORS,
    'text-justify': 'auto',
    'symbol-sort-key': ['get', 'sortKey'],
  },
  paint: { 'text-color': WHITE },
});

/** The higher ones also have the first choice of places for their texts. */
function layers(theme: BaseStyleKind): (LineLayerSpecification | SymbolLayerSpecification)[] {
  // Only the colours depend on the theme. The kinds table goes into the line colour expression as
  // a literal, where the kind of a segment looks up its colour.
  const { kinds, note, halo } = ROUTE_COLORS[theme];
  // Listed from bottom to top, which is why the casing comes before the route line it surrounds.
  // The missed approach has butt caps because round ones would lengthen its dashes by half a line
  // width at both ends and halve the gaps. Airway chips stop at zoom 8, where the leg labels
  // start; a maxzoom is exclusive, so the two are never shown together.
  return [
    {
      id: 'flightplan-alternate-line',
      type: 'line',
      source: ALTERNATE,
      filter: ['!=', ['geometry-type'], 'Point'],
      layout: ROUND,
      paint: {
        'line-color': note,
        'line-width': 2,
        'line-dasharray': [4, 3],
        'line-opacity': 0.7,
      },
    },
    {
      id: 'flightplan-alternate-label',
      type: 'symbol',
      source: ALTERNATE,
      filter: ['==', ['geometry-type'], 'Point'],
      layout: {
        'icon-image': 'fp-airport',
        'icon-size': 0.8,
        'icon-allow-overlap': true,
        'text-optional': true,
        'text-field': ['get', 'icao'],
        'text-font': mapFontStack('bold'),
        'text-size': navLabelSizeByZoom(11),
        'text-offset': [0, -1.8],
        'text-anchor': 'bottom',
      },
      paint: { 'text-color': note, 'text-halo-color': halo, 'text-halo-width': 2 },
    },
    {
      id: 'flightplan-route-casing',
      type: 'line',
      source: ROUTE,
      filter: ['!', IS_MISSED],
      layout: ROUND,
      paint: { 'line-color': '#000000', 'line-width': planCasingWidth, 'line-opacity': 0.45 },
    },
    {
      id: 'flightplan-route-line',
      type: 'line',
      source: ROUTE,
      filter: ['!', IS_MISSED],
      layout: ROUND,
      paint: {
        'line-color': ['to-color', ['get', ['get', 'kind'], ['literal', kinds]]],
        'line-width': planLineWidth,
        'line-opacity': ROUTE_LINE_OPACITY,
      },
    },
    {
      id: 'flightplan-missed-approach-line',
      type: 'line',
      source: ROUTE,
      filter: IS_MISSED,
      layout: { 'line-cap': 'butt', 'line-join': 'round' },
      paint: {
        'line-color': kinds.approach,
        'line-width': routeLineWidth,
        'line-opacity': 0.5,
        'line-dasharray': [2, 2],
      },
    },
    {
      id: 'flightplan-airway-chips',
      type: 'symbol',
      source: LEG_LABELS,
      minzoom: 4,
      maxzoom: 8,
      filter: ['get', 'showAirway'],
      layout: {
        ...NAME_ON_LINE,
        'text-field': ['get', 'airway'],
        'text-font': mapFontStack('semibold'),
      },
      paint: { 'text-color': WHITE },
    },
    {
      id: 'flightplan-leg-labels',
      type: 'symbol',
      source: LEG_LABELS,
      minzoom: 8,
      filter: ['>=', ['zoom'], ['get', 'minZoom']],
      layout: {
        ...ALONG_LINE,
        'text-field': LEG_TEXT,
        'text-font': mapFontStack('semibold'),
        'text-size': legTextSize,
        'text-max-width': 100,
      },
      paint: {
        'text-color': WHITE,
        'text-halo-color': '#1f2937',
        // From near the text stands out beyond its line.
        'text-halo-width': byZoom([11, 0.75], [12.5, 1.5]),
      },
    },
    {
      id: 'flightplan-procedure-names',
      type: 'symbol',
      source: PROCEDURE_NAMES,
      layout: {
        ...NAME_ON_LINE,
        'text-field': ['get', 'name'],
        'text-font': mapFontStack('bold'),
        'text-letter-spacing': 0.05,
      },
      paint: { 'text-color': WHITE },
    },
    {
      id: 'flightplan-waypoints',
      type: 'symbol',
      source: WAYPOINTS,
      layout: {
        'icon-image': ['get', 'symbolType'],
        'icon-size': byZoom([5, 0.7], [8, 0.9], [12, 1.1]),
        'icon-allow-overlap': true,
        'icon-ignore-placement': true,
      },
    },
    names('flightplan-labels', ['>', ['get', 'sortKey'], 0]),
    {
      id: 'flightplan-altitude-labels',
      type: 'symbol',
      source: WAYPOINTS,
      minzoom: 7,
      filter: ['!=', ['get', 'altitudeLabel'], ''],
      layout: {
        'text-field': ['get', 'altitudeLabel'],
        'text-font': mapFontStack('semibold'),
        'text-size': navLabelSizeByZoom(9),
        'text-offset': [0, 1.4],
        'text-anchor': 'top',
      },
      paint: { 'text-color': note, 'text-halo-color': halo, 'text-halo-width': 1.5 },
    },
    {
      id: 'flightplan-tops',
      type: 'symbol',
      source: TOPS,
      layout: {
        'icon-image': ['get', 'symbolType'],
        'icon-size': 0.9,
        // From further away they would cover the names of the plan's ends.
        'icon-allow-overlap': ['step', ['zoom'], false, 5, true],
      },
    },
    names('flightplan-end-labels', ['==', ['get', 'sortKey'], 0]),
  ];
}

/** Draws the plan in place of the one that the map had. Answers how to let its labels be. */
export function showFlightPlan(
  map: MapLibreMap,
  plan: EnrichedFlightPlan,
  { tops, units, theme }: { tops: PlanTops; units: UnitFormatters; theme: BaseStyleKind },
): () => void {
  const show = (sourceId: string, features: Feature[]) =>
    setGeoJsonSource(map, sourceId, { type: 'FeatureCollection', features });
  // Computed once and shared by the route, the tops and the polar lines, so that all three follow
  // the same geometry.
  const segments = routeSegments(plan);
  show(ROUTE, routeFeatures(plan, segments));
  show(TOPS, topFeatures(tops, segments));
  // Also called for a plan without an alternate: the empty list is what takes the previous plan's
  // alternate off the map.
  show(ALTERNATE, alternateFeatures(plan));
  // Each of these helpers gives back a function that ends its work. They are collected here, since
  // the caller gets a single function to call.
  const stopFollowing = [
    showBesideLine(map, WAYPOINTS, waypointFeatures(plan)),
    showLineLabels(map, LEG_LABELS, legLabelFeatures(plan, units)),
    showLineLabels(map, PROCEDURE_NAMES, procedureNameFeatures(plan)),
    showPolarLines(
      map,
      segments.map(({ points }) => routeLine(points)),
      {
        color: ROUTE_COLORS[theme].kinds.enroute,
        widthPx: LEG_TEXT_PX[4],
        opacity: ROUTE_LINE_OPACITY,
      },
    ),
  ];
  // Comes after the sources, because MapLibre refuses a layer whose source does not exist yet.
  showLayers(map, layers(theme));
  // Runs the collected stop functions and nothing else; taking the layers and sources off the map
  // is left to removeFlightPlan.
  return () => {
    for (const stop of stopFollowing) stop();
  };
}

export function removeFlightPlan(map: MapLibreMap): void {
  // Either theme would do, as only the ids and sources of the layers are read here and these are
  // the same in both.
  const ids = layers('dark');
  // Goes source by source, since MapLibre does not remove a source that a layer still uses. The
  // layers of a source missing from this list would stay on the map.
  for (const source of [ROUTE, WAYPOINTS, TOPS, LEG_LABELS, PROCEDURE_NAMES, ALTERNATE]) {
    removeLayers(
      map,
      ids.filter((layer) => layer.source === source).map(({ id }) => id),
      source,
    );
  }
}

/** The line of the plan, and what is flown beside it: missed approaches, holds, procedure turns. */
const routeFeatures = (
  { procedurePaths = [] }: EnrichedFlightPlan,
  segments: readonly RouteSegment[],
): Feature[] => [
  ...segments.map(({ kind, points }) => lineFeature(points, { kind })),
  ...procedurePaths.flatMap(sidePaths),
];

/**
 * Brings the missed approach and the overlays into one shape, so that a single filter and mapping
 * serve both. A path with fewer than two points makes no line and is dropped, which also covers
 * the empty defaults. An overlay counts as flown normally unless it says that it is missed.
 */
function sidePaths({ kind, missedPath = [], overlays = [] }: ProcedurePath): Feature[] {
  return [{ points: missedPath, missed: true as const }, ...overlays]
    .filter(({ points }) => points.length > 1)
    .map(({ points, missed = false }) => lineFeature(points, { kind, missed }));
}

/**
 * A line may come back from the split in several pieces. Holding them in one MultiLineString keeps
 * a segment a single feature with one set of properties.
 */
const lineFeature = (places: readonly Position[], properties: Feature['properties']): Feature => ({
  type: 'Feature',
  geometry: { type: 'MultiLineString', coordinates: splitAtMapEdge(routeLine(places)).onMap },
  properties,
});

function alternateFeatures({ waypoints, alternate }: EnrichedFlightPlan): Feature[] {
  const last = waypoints.at(-1);
  // Without a waypoint there is nowhere for the line to start, so the alternate's symbol is left
  // out as well.
  if (!alternate || !last) return [];
  const { icao, longitude, latitude } = alternate;
  // The line and the airport share a source; the two alternate layers tell them apart by geometry
  // type, Point or not. Coordinates are longitude first, as GeoJSON has them.
  return [
    lineFeature([last, alternate], {}),
    {
      type: 'Feature',
      geometry: { type: 'Point', coordinates: [longitude, latitude] },
      properties: { icao },
    },
  ];
}
