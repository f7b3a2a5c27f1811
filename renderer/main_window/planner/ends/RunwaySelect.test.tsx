// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { procedure } from '../procedures/testProcedures';
import { RunwaySelect } from './RunwaySelect';

// Unmounts the picker and removes the stubbed globals, so that neither reaches a later test.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * RunwaySelect is controlled, so something must hold the runway and hand it back. Without this
 * state the typed text would not stay in the field.
 */
function Picker() {
  const [runway, setRunway] = useState<string>();
  return (
    <QueryClientProvider client={queryClient}>
      <RunwaySelect icao="ZZZZ" runway={runway} onChange={setRunway} />
    </QueryClientProvider>
  );
}

test('where no runways are known, one is typed and then written as usual', async () => {
  // Both APIs are stubbed before rendering, because the queries may call them as soon as the
  // component mounts.
  vi.stubGlobal('airportAPI', { getAirportData: async () => null });
  // On a course of 123°, and to no runway 12.
  const copter = procedure('APPROACH H123', { helicopter: true });
  const procedures = { icao: 'ZZZZ', sids: [], stars: [], approaches: [copter] };
  vi.stubGlobal('navAPI', { getAirportProcedures: async () => procedures });
  render(<Picker />);
  // Has to wait: while the runways load, the component shows a disabled select, and the text field
  // comes only once no names are found.
  const field = await screen.findByRole<HTMLInputElement>('textbox');
  fireEvent.change(field, { target: { value: '9l' } });
  expect(field.value).toBe('9L');
  fireEvent.blur(field);
  expect(field.value).toBe('09L');
});
