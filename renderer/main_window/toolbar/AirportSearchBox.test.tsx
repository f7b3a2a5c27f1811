// @vitest-environment happy-dom
import type { AirportSummary } from '@common/airports/airport';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AirportSearchBox } from './AirportSearchBox';

const airports = [
  ['KEDW', 'Edwards'],
  ['EDDM', 'Munich'],
  ['ED', 'Little Field'],
  ['XEDX', 'Contained'],
  ['LSZH', 'Zürich'],
  ['KORD', 'Red Oak'],
  ['EDDB', 'Berlin'],
].map(([icao, name]) => ({ icao, name }) as AirportSummary);

const track = vi.fn();
beforeEach(() => {
  vi.stubGlobal('analyticsAPI', { track });
  vi.stubGlobal('appAPI', { onFocusSearch: () => () => undefined });
});
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
  vi.clearAllMocks();
});

function openBox() {
  const onSelectAirport = vi.fn();
  render(<AirportSearchBox airports={airports} onSelectAirport={onSelectAirport} />);
  const box = screen.getByRole<HTMLInputElement>('combobox');
  return {
    onSelectAirport,
    box,
    type: (value: string) => fireEvent.change(box, { target: { value } }),
    press: (...keys: string[]) => {
      for (const key of keys) fireEvent.keyDown(box, { key });
    },
    highlighted: () => screen.getByRole('option', { selected: true }).textContent,
  };
}

test('the arrow keys go round the list, and Enter opens the airport', () => {
  const { type, press, highlighted, onSelectAirport, box } = openBox();
  type('edd');
  press('ArrowUp');
  expect(highlighted()).toContain('EDDB');
  press('ArrowDown', 'ArrowDown');
  expect(highlighted()).toContain('EDDB');
  press('Enter');
  expect(onSelectAirport).toHaveBeenCalledExactlyOnceWith(airports[6]);
  expect(box.value).toBe('');
  expect(screen.queryByRole('listbox')).toBeNull();
  expect(track).toHaveBeenCalledExactlyOnceWith('search_used', { found: true, picked: true });
});

test('a search that is given up counts once, however it ends', () => {
  const { type, press, onSelectAirport } = openBox();
  type('nowhere');
  press('Enter');
  expect(screen.getByText('common.noResults')).toBeTruthy();
  fireEvent.pointerDown(document.body);
  fireEvent.pointerDown(document.body);
  press('Escape');
  expect(track).toHaveBeenCalledExactlyOnceWith('search_used', { found: false, picked: false });
  expect(screen.queryByText('common.noResults')).toBeNull();
  expect(onSelectAirport).not.toHaveBeenCalled();
});
