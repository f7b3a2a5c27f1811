// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { onMap } from '@app/map/testOnMap';
import { cleanup, render, screen } from '@testing-library/react';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { MotionGlobalConfig } from 'motion/react';
import { afterEach, beforeAll, expect, test } from 'vitest';
import { StandHoverTooltip } from './StandHoverTooltip';
import { type StandHover, useStandHoverStore } from './useStandHoverStore';

// The tests look for English texts, so the translations have to be loaded before the first card is
// drawn.
beforeAll(async () => {
  MotionGlobalConfig.skipAnimations = true;
  await initI18n();
});
// Without this, cards of earlier tests would stay in the page and the search for a single tooltip
// would find several.
afterEach(cleanup);

const helipad: StandHover = {
  x: 0,
  y: 0,
  name: 'H1',
  locationType: 'helipad',
  operation: 'none',
  airlines: [],
};

/**
 * Just what the card asks of a map. The free part ends at 1200 - 380 = 820 across and, without a
 * bottom padding, at 800 down.
 */
const map = {
  getContainer: () => ({ clientWidth: 1200, clientHeight: 800 }),
  getPadding: () => ({ right: 380 }),
} as unknown as MapLibreMap;

function show(hover: StandHover): void {
  useStandHoverStore.setState({ hover });
  render(<StandHoverTooltip />, onMap(map));
}

test('the card names the size and the first six airlines', () => {
  // Ten codes make nine names, as "dlh" and "DLH" are one airline: six are shown and three
  // counted. "xyz" has no known name and stays a code.
  const airlines = ['dlh', 'baw', 'DLH', 'xyz', 'afr', 'klm', 'sas', 'ual', 'uae', 'qfa'];
  show({ ...helipad, operation: 'airline', widthCode: 'C', airlines });
  expect(screen.getByText('Airline stand, Code C, wingspan to 36 m')).toBeTruthy();
  expect(screen.getAllByRole('listitem').map((item) => item.textContent)).toEqual([
    'Lufthansa',
    'British Airways',
    'xyz',
    'Air France',
    'KLM',
    'SAS Scandinavian Airlines',
    '+3 more',
  ]);
});

// 700 + 270 passes 820, so the card opens to the left; 700 + 170 passes 800, so it opens upwards.
test.each([
  [400, 300, 'left-3.5 top-3.5'],
  [700, 300, 'right-3.5 top-3.5'],
  [400, 700, 'left-3.5 bottom-3.5'],
])('at %i, %i the card opens where neither panels nor the window cut it off', (x, y, side) => {
  show({ ...helipad, x, y });
  expect(screen.getByRole('tooltip').className).toContain(side);
});

test('a helipad has neither', () => {
  show(helipad);
  expect(screen.getByText('Any operator')).toBeTruthy();
  expect(screen.queryByRole('listitem')).toBeNull();
});
