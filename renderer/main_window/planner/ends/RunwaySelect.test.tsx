// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { RunwaySelect } from './RunwaySelect';

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

function Picker() {
  const [runway, setRunway] = useState<string>();
  return (
    <QueryClientProvider client={queryClient}>
      <RunwaySelect icao="ZZZZ" runway={runway} onChange={setRunway} />
    </QueryClientProvider>
  );
}

test('where no runways are known, one is typed and then written as usual', async () => {
  vi.stubGlobal('airportAPI', { getAirportData: async () => null });
  vi.stubGlobal('navAPI', { getAirportProcedures: async () => null });
  render(<Picker />);
  const field = await screen.findByRole<HTMLInputElement>('textbox');
  fireEvent.change(field, { target: { value: '9l' } });
  expect(field.value).toBe('9L');
  fireEvent.blur(field);
  expect(field.value).toBe('09L');
});
