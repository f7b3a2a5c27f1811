// @vitest-environment happy-dom
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import FlightStripSection from './FlightStripSection';

// The settings store is shared by the tests, and the switches turned in one would otherwise carry
// over to the next.
beforeEach(() => useSettingsStore.setState(useSettingsStore.getInitialState()));
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * The section reads the global appAPI while it renders, so the stub has to be in place first. What
 * a test passes in overrides the defaults of a local Linux window.
 */
function show(appAPI: object = {}) {
  vi.stubGlobal('appAPI', { isRemoteClient: false, platform: 'linux', ...appAPI });
  render(<FlightStripSection />, { wrapper: TooltipProvider });
}
/**
 * The switches are found by their translation keys.
 */
const readoutSwitch = (name: string) =>
  screen.getByLabelText<HTMLButtonElement>(`settings.flightStrip.field${name}`);

// Turning these five off leaves speed as the last one on, which relies on the default choice of
// readouts. Its switch is then locked, and turning on another frees it without changing its value.
test('the last readout stays on until another is', () => {
  show();
  for (const name of ['Attitude', 'Altitude', 'VerticalSpeed', 'Heading', 'Wind']) {
    fireEvent.click(readoutSwitch(name));
  }
  expect(readoutSwitch('Speed').disabled).toBe(true);
  fireEvent.click(readoutSwitch('Qnh'));
  expect(readoutSwitch('Speed').disabled).toBe(false);
  expect(useSettingsStore.getState().flightStrip.fields).toMatchObject({ speed: true, qnh: true });
});

// Just the window group goes; the readouts still have to be there.
test('a tablet has no settings for a window', () => {
  show({ isRemoteClient: true });
  expect(screen.queryByText('settings.flightStrip.window')).toBeNull();
  expect(screen.getByText('settings.flightStrip.readouts')).toBeTruthy();
});
