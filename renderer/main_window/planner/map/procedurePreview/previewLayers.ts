/*
 * Draws one procedure on the map and takes it away again. The legs become three sets of features
 * (lines, fixes and leg labels), each with a GeoJSON source of its own, and the layers style them
 * in the colour of the procedure's kind. showProcedure fills the sources before it adds the layers
 * that read them, and hands back a function that ends the upkeep of the labels. That function
 * leaves the layers in place; removeProcedure takes those away, so a caller needs both, the
 * function first.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { removeLayers } from '@app/map/layers/removeLayers';
import { showLayers } from '@app/map/layers/showLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import { NAME_ANCHORS, NOTE_ANCHORS, showBesideLine } from '@app/map/lines/labelSides';
import { navLabelSizeByZoom } from '@app/map/navigation/navLabelSizeByZoom';
import {
  ROUTE_COLORS,
  ROUTE_LINE_OPACITY,
  type RouteKind,
  routeLineWidth,
} from '@app/planner/map/routeStyle';
import type { UnitFormatters } from '@app/units/unitFormatters';
import type { Procedure, ProcedureType } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import type { EnrichedWaypoint } from '@common/plan/enrichedPlan';
import type { Feature } from 'geojson';
import type {
  CircleLayerSpecification,
  ExpressionSpecification,
  LineLayerSpecification,
  Map as MapLibreMap,
  SymbolLayerSpecification,
} from 'maplibre-gl';
import { previewFixes, previewLegLabels, previewLines, withoutPlanFixes } from './previewFeatures';

/**
 * These ids tie the layers to their data, and removeProcedure finds the layers of a source by
 * them.
 */
const LINES = 'procedure-route-source';
const FIXES = 'procedure-waypoints-source';
const LEG_LABELS = 'procedure-leg-labels-source';

const ROUTE_KINDS: Record<ProcedureType, RouteKind> = {
  SID: 'sid',
  STAR: 'star',
  APPROACH: 'approach',
};

/**
 * Used as a condition, so it has to be a boolean on each line: previewLines writes false where a
 * line is not marked as missed.
 */
const IS_MISSED: ExpressionSpecification = ['get', 'missed'];
/**
 * previewFixes writes true where a leg does not say, so red is left for fixes that are marked as
 * unresolved.
 */
const IS_RESOLVED: ExpressionSpecification = ['get', 'resolved'];

type PreviewLayer = LineLayerSpecification | CircleLayerSpecification | SymbolLayerSpecification;

/**
 * Type and theme change colours only, never an id or a source; removeProcedure relies on that. The
 * missed approach has a line layer of its own, because its cap and dashes differ from those of the
 * main line. The butt cap keeps the gaps open, which round ends would partly fill. The arrows have
 * no filter and so run along both, a little fainter on the missed part.
 */
function layers(type: ProcedureType, theme: BaseStyleKind): PreviewLayer[] {
  const { kinds, note, halo } = ROUTE_COLORS[theme];
  const color = kinds[ROUTE_KINDS[type]];
  // Shared by the three text layers; the leg labels replace its colour with that of notes.
  const text = { 'text-color': color, 'text-halo-color': halo, 'text-halo-width': 2 };
  return [
    {
      id: 'procedure-route',
      type: 'line',
      source: LINES,
      filter: ['!', IS_MISSED],
      layout: { 'line-cap': 'round', 'line-join': 'round' },
      paint: {
        'line-color': color,
        'line-width': routeLineWidth,
        'line-opacity': ROUTE_LINE_OPACITY,
      },
    },
    {
      id: 'procedure-route-missed',
      type: 'line',
      source: LINES,
      filter: IS_MISSED,
      layout: { 'line-cap': 'butt', 'line-join': 'round' },
      paint: {
        'line-color': color,
        'line-width': routeLineWidth,
        'line-opacity': 0.5,
        'line-dasharray': [2, 2],
      },
    },
    {
      id: 'procedure-route-arrows',
      type: 'symbol',
      source: LINES,
      layout: {
        'symbol-placement': 'line',
        'symbol-spacing': 110,
        'icon-image': 'route-direction-arrow',
        'icon-rotation-alignment': 'map',
        'icon-allow-overlap': true,
        'icon-ignore-placement': true,
      },
      paint: { 'icon-opacity': ['case', IS_MISSED, 0.7, 0.95] },
    },
    {
      id: 'procedure-waypoints',
      type: 'circle',
      source: FIXES,
      paint: {
        'circle-radius': ['case', ['get', 'isFlyOver'], 4.5, 3.5],
        'circle-color': ['case', IS_RESOLVED, '#717880', '#ff3333'],
        'circle-stroke-color': ['case', IS_RESOLVED, '#000000', '#ffffff'],
        'circle-stroke-width': 1.5,
      },
    },
    {
      id: 'procedure-leg-labels',
      type: 'symbol',
      source: LEG_LABELS,
      layout: {
        'text-field': ['get', 'label'],
        'text-font': mapFontStack('regular'),
        'text-size': navLabelSizeByZoom(9),
        'text-variable-anchor-offset': NAME_ANCHORS,
        'text-justify': 'auto',
      },
      // Where it comes to lie on the line, its own colour could not be read.
      paint: { ...text, 'text-color': note },
    },
    {
      id: 'procedure-waypoint-labels',
      type: 'symbol',
      source: FIXES,
      layout: {
        'text-field': ['get', 'id'],
        'text-font': mapFontStack('bold'),
        'text-size': navLabelSizeByZoom(11),
        'text-variable-anchor-offset': NAME_ANCHORS,
        'text-justify': 'auto',
      },
      paint: text,
    },
    {
      id: 'procedure-constraints',
      type: 'symbol',
      source: FIXES,
      filter: ['!=', ['get', 'constraint'], ''],
      layout: {
        'text-field': ['get', 'constraint'],
        'text-font': mapFontStack('bold'),
        'text-size': navLabelSizeByZoom(10),
        'text-variable-anchor-offset': NOTE_ANCHORS,
        'text-justify': 'auto',
        // Each one counts, but from far away they would lie on one heap.
        'text-overlap': ['step', ['zoom'], 'never', 9, 'always'],
        'text-line-height': 1.2,
      },
      paint: text,
    },
  ];
}

interface PreviewOptions {
  /** Of the SID's runway. */
  runwayEnd?: RunwayEnd;
  /** The plan's, which the map shows already. */
  planFixes: readonly EnrichedWaypoint[];
  /**
   * Writes the distances and courses of the leg labels.
   */
  units: UnitFormatters;
  /**
   * Its colours are written into the layers, so another theme means drawing them again.
   */
  theme: BaseStyleKind;
}

/**
 * Draws a procedure as it is flown; nothing when none of its fixes has a place. Answers how to let
 * its labels be.
 */
export function showProcedure(
  map: MapLibreMap,
  { type, waypoints }: Procedure,
  { runwayEnd, planFixes, units, theme }: PreviewOptions,
): () => void {
  const lines = previewLines(waypoints, runwayEnd);
  // Also the case for a single placed fix without a runway, as one point makes no line. Nothing on
  // the map has been touched by then, and the caller still gets a function that it can call.
  if (lines.length === 0) return () => undefined;
  const show = (sourceId: string, features: Feature[]) =>
    setGeoJsonSource(map, sourceId, { type: 'FeatureCollection', features });
  show(LINES, lines);
  // Fixes that the plan shows lose their circle, name and constraint here. The lines and the leg
  // labels still use all waypoints, so the way stays whole.
  const fixes = previewFixes(withoutPlanFixes(waypoints, planFixes));
  // Leg labels and fix names choose their side of the line through the same helper. Each call
  // answers with its own stop function, and both have to be called in the end.
  const stopTurning = [
    showBesideLine(map, FIXES, fixes),
    showBesideLine(map, LEG_LABELS, previewLegLabels(waypoints, units)),
  ];
  showLayers(map, layers(type, theme));
  return () => {
    for (const stop of stopTurning) stop();
  };
}

export function removeProcedure(map: MapLibreMap): void {
  // Any type and theme would do, since only ids and sources are read from the result.
  const all = layers('SID', 'dark');
  // MapLibre does not let go of a source that a layer still uses, so each one is removed together
  // with all its layers. A new source in layers() has to be listed here too, or it would stay on
  // the map.
  for (const source of [LINES, FIXES, LEG_LABELS]) {
    const ids = all.filter((layer) => layer.source === source).map(({ id }) => id);
    removeLayers(map, ids, source);
  }
}
