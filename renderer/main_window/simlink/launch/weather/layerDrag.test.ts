/*
 * Checks the chart's arithmetic without rendering: how a dragged cloud layer moves or stops at its
 * limits, how the scale rounds, and how ground states split into condition and intensity and come
 * back.
 */
import type { CloudLayer } from '@app/stores/launch/launchWeather';
import { expect, test } from 'vitest';
import { altitudeToChartY, chartYToAltitude } from './altitudeScale';
import { type CloudGrip, dragCloud } from './layerDrag';
import { TERRAIN_CONDITIONS, terrainConditionOf, terrainState } from './terrainCondition';

/**
 * Type and cover are only there to complete the layer; dragCloud reads just the two altitudes.
 */
const layer = (base_ft: number, tops_ft: number): CloudLayer => ({
  type: 'stratus',
  cover: 0.5,
  base_ft,
  tops_ft,
});

// In the first row the middle is 5,750, so a pointer at 6,000 moves both edges by 250. In the last
// two, the dragged edge stops 500 ft short of the other.
test.each<[CloudGrip, CloudLayer, number, Partial<CloudLayer>]>([
  ['body', layer(3000, 8500), 6000, { base_ft: 3250, tops_ft: 8750 }],
  ['body', layer(3000, 8000), 8000, { base_ft: 5500, tops_ft: 10_500 }],
  ['body', layer(3000, 8000), 0, { base_ft: 0, tops_ft: 5000 }],
  ['body', layer(3000, 8000), 50_000, { base_ft: 45_000, tops_ft: 50_000 }],
  ['tops', layer(3000, 8000), 1000, { tops_ft: 3500 }],
  ['base', layer(3000, 8000), 9000, { base_ft: 7500 }],
])('the %s of %o at %d ft', (grip, taken, altitudeFt, changes) => {
  expect(dragCloud(grip, taken, altitudeFt)).toEqual(changes);
});

test('the chart counts in steps of 500 ft, and ends where the weather does', () => {
  expect(chartYToAltitude(altitudeToChartY(12_740))).toBe(12_500);
  expect([chartYToAltitude(-100), chartYToAltitude(900)]).toEqual([50_000, 0]);
});

test('another condition of the ground keeps its intensity', () => {
  const { intensity } = terrainConditionOf('very_wet');
  expect(terrainState('snow', intensity)).toBe('very_snowy');
  // Dry hands on the medium intensity, whichever column it stands in.
  expect(terrainState('wet', terrainConditionOf('dry').intensity)).toBe('medium_wet');
  for (const condition of TERRAIN_CONDITIONS) {
    expect(terrainConditionOf(terrainState(condition, 'medium')).condition).toBe(condition);
  }
});
