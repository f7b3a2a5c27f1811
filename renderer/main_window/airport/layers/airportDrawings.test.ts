/*
 * Checks the map layers made from airport rows, from the parser through the drawings to the
 * finished style. Small airports show which runway layers appear, one full airport puts all
 * drawings through MapLibre's own style validator, and a nearly empty one must yield no layers.
 * The last tests look up single codes in the match expressions for painted lines and surfaces,
 * which needs no map.
 */
import { validateStyleMin } from '@maplibre/maplibre-gl-style-spec';
import type { ExpressionSpecification, StyleSpecification } from 'maplibre-gl';
import { describe, expect, it } from 'vitest';
import { parseAirport } from '../model/airportParser';
import { gatePaintExpressions } from '../stands/gatePaint';
import { GATE_RINGS, GATES } from '../stands/gates';
import type { AirportDrawing } from './airportDrawing';
import { AIRPORT_DRAWINGS } from './airportDrawings';
import {
  lineBorderColorExpression,
  lineBorderWidthExpression,
  lineColorExpression,
  lineWidthExpression,
} from './paintedLineStyles';
import { drawRunways } from './runways';
import { buildSurfaceColorExpression, buildSurfaceOutlineColorExpression } from './surfaceColors';

const airport = (...rows: string[]) => parseAirport(rows.join('\n')).data;
const layerIds = (drawing: AirportDrawing) => drawing.layers.map((layer) => layer.id);

/**
 * The two far ends lie 0.02 degrees of longitude east of this one, so the runway runs along the
 * equator. OVERRUN_END differs from FAR_END only in the 60 for its overrun.
 */
const END = '09 0 0 0 0 3 2 1 0';
const FAR_END = '27 0 0.02 0 0 3 2 1 0';
const OVERRUN_END = '27 0 0.02 0 60 3 2 1 0';

describe('what an airport puts on the map', () => {
  it('draws only the runway parts that the airport has', () => {
    const seaplaneBase = drawRunways(airport('101 49 1 N 0 0 S 1 0'));
    expect(Object.keys(seaplaneBase.sources)).toEqual(['airport-runways']);

    const plain = drawRunways(airport(`100 45 1 0 0 1 3 0 ${END} ${FAR_END}`));
    expect(layerIds(plain)).toEqual(['airport-runways', 'airport-runway-centerlines']);

    // The 2 after the surface code asks for shoulders, and the far end brings the overrun. The
    // order of the ids matters too, as layers are listed from bottom to top.
    const full = drawRunways(airport(`100 45 1 2 0 1 3 0 ${END} ${OVERRUN_END}`));
    expect(layerIds(full)).toEqual([
      'airport-runway-overruns',
      'airport-runway-overruns-hatch',
      'airport-runway-shoulders',
      'airport-runways',
      'airport-runway-centerlines',
    ]);
  });

  it('gives the map layers that it takes', () => {
    // Has rows for the runway, helipad, stand, pavement, boundary, beacon, tower, windsock and
    // taxi network. A new drawing that needs another kind of row must get it here, or the check
    // for layers in every drawing fails.
    const full = airport(
      `100 45 1 2 0 1 3 0 ${END} ${OVERRUN_END}`,
      '102 H1 0 0 90 20 20 2 0 0 0 0',
      '1300 0 0 90 gate jets A1',
      ...['110 1 0 0 Apron', '111 0 0 1', '111 0 1 1', '113 1 1 1'],
      ...['130 Boundary', '111 0 0', '111 0 1', '113 1 1'],
      ...['18 0 0 1 BCN', '14 0 0 12 0 TWR', '19 0 0 1 WS'],
      ...['1201 0 0 both 1', '1201 0 1 both 2', '1202 1 2 oneway taxiway_C A'],
    );
    const drawings = Object.values(AIRPORT_DRAWINGS).map((draw) => draw(full));
    expect(drawings.every((drawing) => drawing.layers.length > 0)).toBe(true);
    const sources = drawings.flatMap((drawing) => Object.entries(drawing.sources));
    const searched = gatePaintExpressions([1]);
    const layers = drawings.flatMap((drawing) => drawing.layers);
    // The stand layers are checked a second time with the paint used during a search. The copies
    // get ids of their own because a style may not hold the same layer id twice; other layers
    // yield an empty list and drop out.
    const stands = layers.flatMap((layer) => {
      const paint = { [GATE_RINGS]: searched.ring, [GATES]: searched.icon }[layer.id];
      return paint ? { ...layer, id: `${layer.id} searched`, paint } : [];
    });
    // The validator wants glyphs as soon as a layer has text; the address is just a pattern and
    // nothing is loaded from it.
    const style = {
      version: 8,
      glyphs: '{fontstack}/{range}',
      sources: Object.fromEntries(sources.map(([id, data]) => [id, { type: 'geojson', data }])),
      layers: [...layers, ...stands],
    } as StyleSpecification;
    // The validator returns its complaints as a list, so a failure prints what is wrong and in
    // which layer.
    expect(validateStyleMin(style)).toEqual([]);
  });

  it('draws nothing of an empty airport', () => {
    // Nodes alone are no taxi network.
    const empty = airport('1201 0 0 both 1 A');
    for (const draw of Object.values(AIRPORT_DRAWINGS)) {
      // A partial match, because pictures may remain: drawBeacon hands over its icon even without
      // a beacon.
      expect(draw(empty)).toMatchObject({ sources: {}, layers: [] });
    }
  });
});

/** The value of a match expression for a code. */
function styleOf(expression: ExpressionSpecification, code: number): unknown {
  // Skips the word match and its input. What is left alternates between label and value, with the
  // fallback at the end.
  const [, , ...cases] = expression as unknown[];
  // Labels sit at even places. Without that condition a width of 5 could be taken for the code 5.
  const index = cases.findIndex((label, place) => place % 2 === 0 && label === code);
  // The fallback has an even place too, so a hit there counts as no hit.
  return index < 0 || index === cases.length - 1 ? cases.at(-1) : cases[index + 1];
}

describe('colours and widths', () => {
  // Codes above 50 are the bordered forms: 64 is 14 and 50, with a line of 6 over a border of 8.
  it.each([
    [5, '#FFD700', 3, 'transparent', 0],
    [55, '#FFD700', 3, '#000000', 5],
    [64, '#FFD700', 6, '#000000', 8],
    [19, '#FFD700', 8, 'transparent', 0],
    [92, '#00FF00', 2, '#000000', 4],
    // A code of no known line stays out of sight.
    [15, 'rgba(0,0,0,0)', 0, 'transparent', 0],
  ])('paints line type %d', (type, ...style) => {
    const expressions = [
      lineColorExpression,
      lineWidthExpression,
      lineBorderColorExpression,
      lineBorderWidthExpression,
    ];
    expect(expressions.map((expression) => styleOf(expression, type))).toEqual(style);
  });

  // Code 60 has no entry, so it gets the fallback that the test passes in.
  it.each([
    [1, '#2a2a2a', '#505050'],
    [14, '#e8e8e8', '#ffffff'],
    [15, 'transparent', 'transparent'],
    [28, '#474747', '#6d6d6d'],
    [57, '#868686', '#acacac'],
    [60, 'grey', 'light'],
  ])('colours surface %d', (surface, fill, outline) => {
    expect(styleOf(buildSurfaceColorExpression('grey'), surface)).toBe(fill);
    expect(styleOf(buildSurfaceOutlineColorExpression('light'), surface)).toBe(outline);
  });
});
