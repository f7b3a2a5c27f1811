/*
 * Turns the ends of land and water runways into points and draws each as a circle that can be
 * picked, with its name on top. Both layers read the same source, so one feature state, set by the
 * id of a feature, recolours circle and name together. The properties of a feature carry a whole
 * start place, which lets a picked feature be used without looking its runway up again.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData, AirportRunway } from '@common/airports/airportData';
import type { FeatureCollection, Point } from 'geojson';
import { runwaysWithWater } from '../start/runwaysWithWater';
import type { StartPlace } from '../start/startPlace';
import { runwayXPlaneIndex } from '../start/xplaneStartIndexes';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';
import { byPickState, PICK_COLORS, pickableCircle } from './pickState';

export const RUNWAY_ENDS = 'airport-runway-ends';

type RunwayEndProperties = StartPlace & { kind: 'runwayEnd' };

/** Where the pilot picks a runway as the start. */
export const drawRunwayEnds = (airport: AirportData): AirportDrawing =>
  airportDrawing({
    sources: { [RUNWAY_ENDS]: runwayEndFeatures(runwaysWithWater(airport)) },
    layers: [
      {
        id: RUNWAY_ENDS,
        type: 'circle',
        source: RUNWAY_ENDS,
        minzoom: airportLayerZoom.runwayEnds,
        paint: {
          ...pickableCircle(PICK_COLORS.idle),
          'circle-radius': byZoom([12, 11], [13, 13], [17, 18], [19, 20]),
        },
      },
      {
        id: 'airport-runway-ends-labels',
        type: 'symbol',
        source: RUNWAY_ENDS,
        minzoom: airportLayerZoom.runwayEnds,
        layout: {
          'text-field': ['get', 'name'],
          'text-font': mapFontStack('bold'),
          'text-size': byZoom([12, 9], [13, 10], [17, 13]),
          'text-allow-overlap': true,
          // Keeps other names off the circle.
          'text-padding': 6,
        },
        paint: {
          'text-color': byPickState({ selected: '#000000', hovered: '#ffffff', idle: '#ffffff' }),
        },
      },
    ],
  });

/** Numbered over all ends: runway k has the ends 2k and 2k + 1. */
export function runwayEndFeatures(
  runways: readonly AirportRunway[],
): FeatureCollection<Point, RunwayEndProperties> {
  // The simulator's index needs the start row of the runway and the place of the end within it, so
  // it is worked out before the ends are flattened into one list. It is separate from the running
  // index below, which follows only the order of the runways passed in.
  const ends = runways.flatMap(({ ends, startRow }) =>
    ends.map((end, endIndex) => ({ ...end, xplaneIndex: runwayXPlaneIndex(startRow, endIndex) })),
  );
  // The id equals the index in the properties, so a place can be matched to its feature state. The
  // third runway, k = 2, has the ids 4 and 5. GeoJSON wants the longitude first.
  return {
    type: 'FeatureCollection',
    features: ends.map(({ name, latitude, longitude, xplaneIndex }, index) => ({
      type: 'Feature',
      id: index,
      geometry: { type: 'Point', coordinates: [longitude, latitude] },
      properties: { kind: 'runwayEnd', name, latitude, longitude, index, xplaneIndex },
    })),
  };
}
