// @vitest-environment happy-dom
import { MapContext } from '@app/map/MapContext';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { EnrichedFlightPlan } from '@common/plan/enrichedPlan';
import {
  cleanup,
  fireEvent,
  render,
  screen,
  waitForElementToBeRemoved,
} from '@testing-library/react';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { Toaster } from 'sonner';
import { afterEach, expect, test } from 'vitest';
import { FlightPlanBar } from './FlightPlanBar';

// Unmounts the bar and its toaster, so that no notice is left in the document.
afterEach(cleanup);

test('a cleared plan comes back, and so does the one that took its place meanwhile', async () => {
  // The cast lets an empty plan stand in for a full one; the file name is what tells the two
  // flights apart.
  const show = (fileName: string) =>
    useFlightPlanStore.setState({
      fileName,
      fmsData: { departure: {}, arrival: {}, waypoints: [] } as unknown as EnrichedFlightPlan,
      showFlightPlanBar: true,
    });
  // Notices never time out here, so one that disappears was dismissed by a click or by the code
  // under test.
  render(
    <TooltipProvider>
      <Toaster duration={Number.POSITIVE_INFINITY} />
      <MapContext value={{} as MapLibreMap}>
        <FlightPlanBar />
      </MapContext>
    </TooltipProvider>,
  );
  // Waits until the clicked notice is gone. Undoing raises another button of the same name, and a
  // search that finds two of them fails.
  const undo = async () => {
    const button = await screen.findByRole('button', { name: 'common.undo' });
    fireEvent.click(button);
    await waitForElementToBeRemoved(button);
  };
  const shown = () => useFlightPlanStore.getState().fileName;
  show('EGLL-EHAM');
  fireEvent.click(await screen.findByRole('button', { name: 'flightPlanBar.clear' }));
  expect(shown()).toBeNull();
  show('EHAM-EDDF');
  await undo();
  expect(shown()).toBe('EGLL-EHAM');
  await undo();
  expect(shown()).toBe('EHAM-EDDF');

  // Drawn again by the planner, a flight needs no notice any more.
  const notice = await screen.findByRole('button', { name: 'common.undo' });
  // The notice left over is for EGLL-EHAM, cleared by the second undo, so showing that flight has
  // to dismiss it.
  show('EGLL-EHAM');
  await waitForElementToBeRemoved(notice);
});
