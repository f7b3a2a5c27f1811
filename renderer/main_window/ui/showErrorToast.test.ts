// @vitest-environment happy-dom
import { toast } from 'sonner';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { showErrorToast } from './showErrorToast';

const track = vi.fn();
/**
 * The log lines are checked at the console, where they end up, and the stub keeps them out of the
 * test output.
 */
const warn = vi.spyOn(console, 'warn').mockReturnValue();
const error = vi.spyOn(console, 'error').mockReturnValue();

beforeEach(() => vi.stubGlobal('analyticsAPI', { track }));
afterEach(() => {
  // The console spies are made once for the whole module, so their calls are cleared but the spies
  // stay. Toasts live in state that sonner shares between tests, and one left open would spoil the
  // count of two below.
  vi.unstubAllGlobals();
  vi.clearAllMocks();
  toast.dismiss();
});

const withCode = Object.assign(new Error('disk full'), { code: 'ENOSPC' });

// Codes come out in lower case, a code that is a number counts as 'other', and only a missing
// cause gives null.
test.each([
  { cause: 'ENOSPC', code: 'enospc' },
  { cause: withCode, code: 'enospc' },
  { cause: { error: { code: 'CONFLICT' } }, code: 'conflict' },
  { cause: { code: 7 }, code: 'other' },
  { cause: undefined, code: null },
])('the cause $cause is reported as $code', ({ cause, code }) => {
  showErrorToast('flight_plan', { action: 'save_plan', cause }, 'Not saved');
  const event = { area: 'flight_plan', action: 'save_plan', code };
  expect(track).toHaveBeenCalledWith('error_shown', event);
  expect(warn).toHaveBeenCalledWith(
    `[Renderer] Error shown (flight_plan/save_plan, ${code ?? 'no cause'}): Not saved`,
  );
});

test('an exception of an unknown kind is logged as an error, and the same failure shows twice', () => {
  const cause = new Error('unexpected');
  const show = () => showErrorToast('logs', { action: 'open_xplane_log', cause }, ['rich']);
  expect(show()).not.toBe(show());
  // The message is an array here, not a string, so the line ends at the bracket.
  expect(error).toHaveBeenCalledWith('[Renderer] Error shown (logs/open_xplane_log, other)', cause);
  expect(toast.getToasts()).toHaveLength(2);
  expect(track).toHaveBeenCalledTimes(2);
});
