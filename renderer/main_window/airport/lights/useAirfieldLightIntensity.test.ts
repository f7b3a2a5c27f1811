// @vitest-environment happy-dom
import { useSolarClockStore } from '@app/map/sky/useSolarClockStore';
import { createTestMap } from '@app/map/testMap';
import { onMap } from '@app/map/testOnMap';
import { useAppStore } from '@app/stores/useAppStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { act, cleanup, renderHook } from '@testing-library/react';
import { afterEach, expect, it } from 'vitest';
import { AIRPORT_DRAWINGS } from '../layers/airportDrawings';
import { showAirportDrawing } from '../layers/showAirportDrawing';
import { parseAirport } from '../model/airportParser';
import { useAirfieldLightIntensity } from './useAirfieldLightIntensity';

// Unmounts the hook, so that it no longer listens to the stores.
afterEach(cleanup);

it('lights every lamp of the open airport at dusk, or when the pilot wants it', () => {
  const { map, layers } = createTestMap('land');
  const opacities = new Map<string, unknown>();
  // Opacities are kept here instead of in a real style; a layer that was never set reads as 0.
  Object.assign(map, {
    getPaintProperty: (id: string) => opacities.get(id) ?? 0,
    setPaintProperty: (id: string, _name: string, value: unknown) => opacities.set(id, value),
  });
  // A runway, and a taxiway line with lighting code 101, so that both kinds of drawing have
  // something to light.
  const { data } = parseAirport(
    [
      '100 45 1 0 0.25 1 2 0 09 0 0 0 0 3 2 1 1 27 0 0.02 0 0 3 2 1 1',
      ...['120 Taxiway', '111 0 0 1 101', '115 0 0.01'],
    ].join('\n'),
  );
  const lamps = () => layers.filter((id) => /-light/.test(id));
  // The distinct opacities of all light layers: a single value means that they agree.
  const brightness = () => [...new Set(lamps().map((id) => opacities.get(id) ?? 0))];
  const setTime = (time: string) =>
    act(() => useSolarClockStore.getState().setClock(Date.parse(time), 'system'));
  const setLights = (airfieldLights: 'on' | 'off' | 'auto') =>
    act(() => useSettingsStore.getState().updateGraphicsSettings({ airfieldLights }));

  // On the equinox at 0°, 0° the sun is almost overhead at 12:00 UTC, just under the horizon at
  // 18:13 and far below it at 20:00.
  setTime('2026-03-20T12:00Z');
  setLights('auto');
  renderHook(useAirfieldLightIntensity, onMap(map));
  // The layers must be on the map before the airport is selected, since the selection is what
  // makes the hook set their opacity.
  for (const draw of Object.values(AIRPORT_DRAWINGS)) showAirportDrawing(map, draw(data));
  act(() => useAppStore.getState().selectAirport('TEST', data));
  expect(lamps()).toHaveLength(16);
  expect(brightness()).toEqual([0]);

  setTime('2026-03-20T18:13Z');
  const [dusk] = brightness();
  expect(brightness()).toHaveLength(1);
  expect(dusk).toBeGreaterThan(0);
  expect(dusk).toBeLessThan(1);
  setTime('2026-03-20T20:00Z');
  expect(brightness()).toEqual([1]);

  // Both fixed settings override the sun: off at night, on at noon.
  setLights('off');
  expect(brightness()).toEqual([0]);
  setTime('2026-03-20T12:00Z');
  setLights('on');
  expect(brightness()).toEqual([1]);
});
