// @vitest-environment happy-dom
import { useStandHoverStore } from '@app/airport/start/useStandHoverStore';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Toaster } from 'sonner';
import { afterEach, expect, test, vi } from 'vitest';
import { BehaviourRunner } from './BehaviourRunner';

afterEach(() => {
  cleanup();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('a behaviour that fails is named and can be retried, while the others go on undisturbed', async () => {
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  const logged = vi.spyOn(console, 'error').mockReturnValue();
  const useSteadyThing = vi.fn();
  // Reads the store as a hook does, so a change of `hover` redraws this behaviour and makes it
  // throw. useSteadyThing reads nothing: a second call to it would mean that its neighbour had
  // disturbed it.
  const useFaultyThing = vi.fn(() => {
    if (useStandHoverStore((state) => state.hover)) throw new Error('No stand');
  });
  render(
    <>
      <Toaster />
      <BehaviourRunner behaviours={{ useFaultyThing, useSteadyThing }} />
    </>,
  );
  // Any name that is not empty makes the behaviour fail, so the cast spares the test a complete
  // stand.
  const setHover = (name: string | null) =>
    act(() => useStandHoverStore.setState({ hover: name as never }));

  setHover('A1');
  expect(logged).toHaveBeenCalledWith(
    expect.stringContaining('FaultyThing failed to draw'),
    new Error('No stand'),
    expect.anything(),
  );
  // No translations are loaded in this test, so the button is labelled with the key itself.
  const retry = await screen.findByRole('button', { name: 'errorBoundary.retry' });
  expect(useSteadyThing).toHaveBeenCalledOnce();

  // The cause has to go before the retry, or the behaviour would throw again. Clearing the mock
  // leaves only the calls after the click to be counted.
  setHover(null);
  useFaultyThing.mockClear();
  fireEvent.click(retry);
  expect(useFaultyThing).toHaveBeenCalledOnce();
  // The message takes a moment to go, and the page has to be there for it.
  await waitFor(() =>
    expect(screen.queryByRole('button', { name: 'errorBoundary.retry' })).toBeNull(),
  );
});
