// @vitest-environment happy-dom
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { LayersPopover } from './LayersPopover';
import { useOverlaySwitch } from './overlaySwitch';

/**
 * The tests load no translations, so a button's name is its translation key.
 */
const button = (name: string) => screen.getByRole<HTMLButtonElement>('button', { name });

beforeEach(() => {
  // Has to come before the render, because the country picker asks for its list as soon as it is
  // mounted.
  vi.stubGlobal('airportAPI', { getDistinctCountries: async () => [] });
  render(
    <QueryClientProvider client={new QueryClient()}>
      <TooltipProvider>
        <LayersPopover navDataCounts={{ navaids: 3, ils: 2, airspaces: 0 }} />
      </TooltipProvider>
    </QueryClientProvider>,
  );
});
afterEach(() => {
  // Unmounts first, while the stubbed API is still there. The map store outlives a test, so its
  // filters are put back for the next one.
  cleanup();
  vi.unstubAllGlobals();
  useMapStore.getState().resetAirportFilters();
});

test('the last kind and the last surface can not be switched off', () => {
  // All kinds are on at first; two clicks leave heliport as the last.
  fireEvent.click(button('airportFilters.land'));
  fireEvent.click(button('airportFilters.seaplane'));
  expect(button('airportFilters.heliport').disabled).toBe(true);

  // These are the endings of the label keys, so the surface 'other' goes by 'surfaceOther'. Three
  // of four go off and water remains.
  for (const surface of ['paved', 'unpaved', 'surfaceOther'] as const) {
    fireEvent.click(button(`airportFilters.${surface}`));
  }
  expect(button('airportFilters.water').disabled).toBe(true);
  expect(useMapStore.getState().airportFilters).toMatchObject({
    showHeliport: true,
    surfaceTypes: ['water'],
  });

  // With every filter back to its default nothing is left to reset, so the link itself goes too.
  fireEvent.click(button('airportFilters.reset'));
  expect(button('airportFilters.water').disabled).toBe(false);
  expect(screen.queryByRole('button', { name: 'airportFilters.reset' })).toBeNull();
});

test('automatic airfield lights count as on, and switch between on and off from then', () => {
  const { updateGraphicsSettings } = useSettingsStore.getState();
  updateGraphicsSettings({ airfieldLights: 'auto' });
  const { result } = renderHook(() => useOverlaySwitch('airfieldLights'));
  const seen = [];
  for (let press = 0; press < 2; press += 1) {
    // Reads result.current anew at each press, since the function from an earlier render still
    // holds the old state. 'auto' counts as on, so the first press gives 'off' and the second
    // 'on'.
    act(() => result.current[1]());
    seen.push(useSettingsStore.getState().graphics.airfieldLights);
  }
  expect(seen).toEqual(['off', 'on']);
});
