// @vitest-environment happy-dom

import { useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { createTestMap } from '@app/map/testMap';
import { cacheAirportList } from '@app/queries/useAirportList';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportSummary } from '@common/airports/airport';
import { Point } from 'maplibre-gl';
import { expect, test, vi } from 'vitest';
import { attachAirportHover } from './airportHover';

test('an airport leaves the clicks on its ground to what is drawn and planned there', () => {
  // The hover looks airports up in this list; without it no click would ever be reported, and the
  // refusals below would prove nothing.
  cacheAirportList([{ icao: 'EDXX', name: 'Test', latitude: 50, longitude: 8 } as AirportSummary]);
  const { map, pointAt } = createTestMap('airports-hitbox');
  // The airport lies at pixel 0, 0, and the map is zoomed in so far that the marker of an open
  // airport is gone.
  Object.assign(map, { project: () => new Point(0, 0), getZoom: () => 14 });
  const onClick = vi.fn();
  attachAirportHover(map, onClick);
  const click = () => pointAt('click', { 'airports-hitbox': [{ properties: { icao: 'EDXX' } }] });

  useTaxiRouteStore.getState().setActiveAirport('EDXX');
  click();
  expect(onClick).not.toHaveBeenCalled();
  useTaxiRouteStore.getState().deactivate();
  // Nor is the open one closed by a click on the grass where its marker was.
  useAppStore.setState({ selectedICAO: 'EDXX' });
  click();
  expect(onClick).not.toHaveBeenCalled();
  useAppStore.setState({ selectedICAO: null });
  // The same click now gets through, so the refusals above came from the planning and the
  // selection.
  click();
  expect(onClick).toHaveBeenCalledWith('EDXX');
});
