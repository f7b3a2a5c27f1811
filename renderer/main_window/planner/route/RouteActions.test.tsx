// @vitest-environment happy-dom

import { TooltipProvider } from '@app/ui/Tooltip';
import {
  act,
  cleanup,
  fireEvent,
  render,
  screen,
  waitForElementToBeRemoved,
} from '@testing-library/react';
import { Toaster } from 'sonner';
import { afterEach, expect, test } from 'vitest';
import { planDraft, usePlanBuilderStore } from '../usePlanBuilderStore';
import { RouteActions } from './RouteActions';

afterEach(cleanup);

// A round of clearing and undoing runs twice against the one shared store, followed by a third
// clearing whose undo must vanish by itself.
test('a cleared route comes back with the runway and the procedures that it came with', async () => {
  const builder = () => usePlanBuilderStore.getState();
  const end = { icao: 'EDDB', name: '', latitude: 52, longitude: 13, runway: '25' };
  const star = { name: 'IN2D', transition: null };
  builder().planFlight({
    departure: end,
    arrival: { ...end, icao: 'LEMD', star },
    routeText: 'OUT IN',
  });
  const before = planDraft(builder());
  // Waiting until the undo button is gone keeps the next round from finding this toast's button
  // instead of its own.
  const clearAndUndo = async (meanwhile: () => void) => {
    fireEvent.click(screen.getByRole('button', { name: 'planBuilder.clear' }));
    meanwhile();
    const undo = await screen.findByRole('button', { name: 'common.undo' });
    fireEvent.click(undo);
    await waitForElementToBeRemoved(undo);
  };
  // With an endless duration a toast cannot time out, so its removal proves that a click or a
  // dismissal took it away.
  render(
    <TooltipProvider>
      <Toaster duration={Number.POSITIVE_INFINITY} />
      <RouteActions onAutoRoute={() => undefined} />
    </TooltipProvider>,
  );
  // The planner's own choice of runway 07 is no edit of the pilot's. Undo therefore restores the
  // whole draft, and runway 25 and IN2D come back with the text.
  const plannersRunway = { ...end, icao: 'LEMD', runway: '07', suggested: ['runway' as const] };
  await clearAndUndo(() => builder().decide({ arrival: plannersRunway }));
  expect(planDraft(builder())).toEqual(before);

  // What the pilot has changed since then stays.
  await clearAndUndo(() => builder().setRunway('arrival', '14'));
  // setRunway does count as an edit, so undo puts back the text alone and runway 14 survives.
  expect(builder()).toMatchObject({ routeText: 'OUT IN', arrival: { runway: '14' } });

  // Another flight has no use for it.
  fireEvent.click(screen.getByRole('button', { name: 'planBuilder.clear' }));
  const undo = await screen.findByRole('button', { name: 'common.undo' });
  // The swap changes which airport is the departure, and that withdraws the undo without a click.
  act(() => builder().swapEndpoints());
  await waitForElementToBeRemoved(undo);
});
