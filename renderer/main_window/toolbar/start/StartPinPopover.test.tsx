// @vitest-environment happy-dom
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { parseCoordinates } from './customStart';
import { StartPinPopover } from './StartPinPopover';

/**
 * The base point for the tests. It has no ground elevation and no start mode, so a test that needs
 * either spreads this object and adds the field.
 */
const pin: StartPosition = {
  type: 'custom',
  name: 'Custom',
  airport: 'ZZZZ',
  latitude: 45.5,
  longitude: 12.25,
  heading: 0,
  index: -1,
};

const position = () => useAppStore.getState().startPosition;
const choose = (name: string) => fireEvent.click(screen.getByRole('radio', { name }));

/**
 * The store is filled before rendering because the popover takes its position from there and not
 * from a prop. The open state is fixed and its callback does nothing, so the popover stays up
 * however the test presses it.
 */
function open(startPosition: StartPosition | null) {
  useAppStore.getState().setStartPosition(startPosition);
  const onSubmit = vi.fn();
  render(
    <StartPinPopover
      isCustomPin={startPosition !== null}
      open
      onOpenChange={() => undefined}
      onSubmit={onSubmit}
    />,
  );
  return onSubmit;
}

// Without this, role queries would also find the popover of the test before. The store is not
// reset here, so each test sets its own position through open.
afterEach(cleanup);

test('each mode keeps only what it knows', () => {
  open(pin);
  choose('toolbar.pinModes.air');
  // With no elevation on the pin the start is 3000 ft up, and 3000 × 0.3048 = 914.4 m.
  expect(position()?.airAltitudeM).toBeCloseTo(914.4);
  expect(screen.getByText('toolbar.pinModes.speedRequired')).toBeTruthy();

  choose('toolbar.pinModes.carrier');
  expect(position()).toMatchObject({ boatPosition: 'catapult_1', airAltitudeM: undefined });
  expect(screen.queryByText('toolbar.pinModes.approach')).toBeNull();
  // The first catapult is already chosen by the switch to carrier, so pressing it again takes the
  // deck position away. What remains is the approach, shown with its default of 1.5 nautical
  // miles.
  choose('toolbar.pinModes.cat_catapult_1');
  expect(position()?.boatPosition).toBeUndefined();
  expect(screen.getByText('1.5 units.nm')).toBeTruthy();

  choose('toolbar.pinModes.ground');
  expect(position()?.boatApproachNm).toBeUndefined();
});

test('a start in the air begins above the ground, wherever the pin stands', () => {
  open({ ...pin, elevationFt: 5434 });
  choose('toolbar.pinModes.air');
  // The same 3000 ft now count from the ground: 5434 + 3000 = 8434 ft.
  expect(position()?.airAltitudeM).toBeCloseTo(8434 * 0.3048);
  // The slider starts at a round figure above the ground's 5434 ft.
  expect(screen.getByRole('slider').getAttribute('aria-valuemin')).toBe('5500');
});

test('a speed is kept in metres per second, whatever unit it is typed in', () => {
  open({ ...pin, customStartMode: 'air' });
  const field = screen.getByRole<HTMLInputElement>('textbox');
  const type = (value: string) => fireEvent.change(field, { target: { value } });
  fireEvent.focus(field);
  type('２５０');
  type('250x');
  expect(field.value).toBe('250');
  // 250 knots × 0.514444 is about 128.61 metres per second.
  expect(position()?.airSpeedMs).toBeCloseTo(128.61, 2);
  fireEvent.blur(field);
  choose('units.ms');
  expect(field.value).toBe('129');
  choose('units.kt');
  // Changing units must not store the rounded figure: 129 m/s would come back as 251 knots, while
  // the kept 128.61 gives 250 again.
  expect(field.value).toBe('250');

  fireEvent.focus(field);
  // An emptied field means no speed at all, not a speed of zero.
  type('');
  expect(position()?.airSpeedMs).toBeUndefined();
});

// The limits themselves are valid, and one bad text voids the pair. The empty text has a row of
// its own because Number turns it into 0, which would pass as a real coordinate.
test.each([
  ['90', '-180', { latitude: 90, longitude: -180 }],
  ['90.0001', '0', null],
  ['11,5', ' -7,25', { latitude: 11.5, longitude: -7.25 }],
  ['４５．５', '−7.25', { latitude: 45.5, longitude: -7.25 }],
  ['45', '', null],
  ['45', 'east', null],
])('the coordinates "%s" and "%s" are %j', (latitude, longitude, point) => {
  expect(parseCoordinates(latitude, longitude)).toEqual(point);
});

test('typed coordinates move the pin', () => {
  const onSubmit = open(pin);
  fireEvent.click(screen.getByRole('button', { name: 'toolbar.pinCoords' }));
  const latitude = screen.getByRole<HTMLInputElement>('textbox', { name: 'toolbar.pinLat' });
  expect(latitude.value).toBe('45.5000');
  expect(document.activeElement).toBe(latitude);
  fireEvent.change(latitude, { target: { value: '46' } });
  fireEvent.submit(latitude);
  // The longitude was never touched, so it comes from the pin.
  expect(onSubmit).toHaveBeenCalledExactlyOnceWith(46, 12.25);
});
