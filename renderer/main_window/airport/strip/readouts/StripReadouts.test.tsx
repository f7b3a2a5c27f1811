// @vitest-environment happy-dom
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import type { XPlaneState } from '@common/sim/xplaneState';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { StripReadouts } from './StripReadouts';

/**
 * Chosen for the edges: the height is one foot below the warning limit, the target speed is a Mach
 * number, and pitch comes without roll. The frequency is in kHz and shows as 118.505, so its MHz
 * can be found as "118". Everything left out has to show as dashes.
 */
const STATE: XPlaneState = {
  apAirspeed: 0.8,
  apAirspeedIsMach: true,
  com1Frequency: 118_505,
  altitudeAGL: 499,
  pitch: 0,
};
const activateCommand = vi.fn(async () => ({ success: true }));

// The stores outlive a test, so both are set anew, and the radio is switched on whatever the
// defaults say.
beforeEach(() => {
  vi.stubGlobal('xplaneServiceAPI', { activateCommand });
  useXPlaneStateStore.setState({ state: STATE, connected: true });
  useSettingsStore.setState(useSettingsStore.getInitialState());
  useSettingsStore.getState().setFlightStripField('com1', true);
});
// Clearing forgets the calls but keeps the mock's answer for the next test.
afterEach(() => {
  cleanup();
  vi.clearAllMocks();
  vi.unstubAllGlobals();
});

/** The commands that follow from it. */
function commandsOf(act: () => void): unknown[] {
  // Earlier calls are forgotten first, so the result holds just what this action sent.
  activateCommand.mockClear();
  act();
  return activateCommand.mock.calls.map(([name]: unknown[]) => name);
}
const turnOver = (text: string, deltaY: number) =>
  commandsOf(() => fireEvent.wheel(screen.getByText(text), { deltaY }));

// Turning up, a negative delta, raises the value. The radio has two knobs in one cell: over the
// MHz digits the wheel is coarse, over the rest of the cell it is fine, and a click on the digits
// reaches the button around them.
test('the wheel turns the knob below the pointer, once for each step', () => {
  render(<StripReadouts />);
  expect(turnOver('flightStrip.alt', -450)).toEqual(Array(3).fill('sim/autopilot/altitude_up'));
  expect(turnOver('118', 100)).toEqual(['sim/radios/stby_com1_coarse_down']);
  expect(turnOver('flightStrip.com1', 100)).toEqual(['sim/radios/stby_com1_fine_down']);
  expect(commandsOf(() => fireEvent.click(screen.getByText('118')))).toEqual([
    'sim/radios/com1_standy_flip',
  ]);
});

test('without targets no autopilot is set blindly, and without the simulator nothing is', () => {
  useSettingsStore.getState().setFlightStripField('targets', false);
  render(<StripReadouts />);
  expect(screen.queryByText('.80')).toBeNull();
  expect(turnOver('flightStrip.alt', 100)).toEqual([]);
  expect(turnOver('flightStrip.com1', 100)).toHaveLength(1);
  // The first strip has to go before the second is rendered, or getByText would find two matching
  // labels and throw.
  cleanup();
  useXPlaneStateStore.setState({ connected: false });
  render(<StripReadouts />);
  expect(turnOver('flightStrip.com1', 100)).toEqual([]);
});

// The attitude is absent altogether because the roll is unknown, while the other readouts keep
// their place and show dashes.
test('shows what it knows, and says what it does not', () => {
  render(<StripReadouts />);
  expect(screen.getByText('.80')).toBeTruthy();
  expect(screen.getByText('499').className).toContain('text-warning');
  expect(screen.queryByTestId('attitude')).toBeNull();
  expect(screen.getAllByText('---').length).toBeGreaterThan(3);
});
