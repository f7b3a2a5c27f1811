// @vitest-environment happy-dom
import { en } from '@app/locales/en';
import { initI18n } from '@app/locales/i18n';
import type { AssistantCommand, AssistantToolCall } from '@common/assistant/command';
import { ASSISTANT_TOOLS } from '@common/assistant/tools';
import { cleanup, renderHook } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { useAssistantBridge } from './useAssistantBridge';

/**
 * Keeps the id and result of each answer, which `ask` reads back.
 */
const sendResult = vi.fn(async (_id: number, _result: object) => undefined);
const getDataSources = vi.fn();
const tell = vi.spyOn(toast, 'info');
/**
 * Set when the hook subscribes through the stub below, so a hook has to be rendered before `ask`
 * is called.
 */
let deliver: (command: AssistantCommand) => void;
/**
 * Counts on across the tests, so that the answer to an earlier command is never taken for that to
 * a later one.
 */
let lastId = 0;

beforeAll(() => initI18n());
beforeEach(() => {
  vi.stubGlobal('navAPI', { getDataSources });
  vi.stubGlobal('assistantAPI', {
    sendResult,
    onCommand: (listener: typeof deliver) => {
      deliver = listener;
      // The hook gets a function to unsubscribe with, which has nothing to undo here.
      return () => undefined;
    },
  });
});
afterEach(() => {
  cleanup();
  // Forgets the recorded calls, so that the checks on `tell` and `log` see those of one test
  // alone.
  vi.clearAllMocks();
});

async function ask(command: AssistantToolCall) {
  const id = ++lastId;
  deliver({ id, command });
  // The answer comes some time after the delivery, so this polls until the last one sent carries
  // the id.
  await expect.poll(() => sendResult.mock.lastCall?.[0]).toBe(id);
  return sendResult.mock.lastCall?.[1];
}

test('an assistant that comes too early is told so, and the pilot is not', async () => {
  const { rerender } = renderHook(({ isReady }) => useAssistantBridge(isReady), {
    initialProps: { isReady: false },
  });
  const command = { name: 'auto_route', args: {} } as const;
  const error = 'Corvane is still loading. Try again in a moment.';
  expect(await ask(command)).toEqual({ ok: false, error });
  expect(tell).not.toHaveBeenCalled();

  // The same command now gets as far as being refused for want of a departure, and this time the
  // pilot is told of it.
  rerender({ isReady: true });
  expect(await ask(command)).toMatchObject({ error: expect.stringMatching(/^Set the departure/) });
  expect(tell.mock.calls).toEqual([['AI assistant: searched for a route']]);
});

test('a command that breaks down is answered all the same', async () => {
  renderHook(() => useAssistantBridge(true));
  // Keeps the expected error out of the test output and records it for the check below.
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const error = new Error('No back end');
  // Fails one call only. The second get_state finds no data sources, which is a valid answer and
  // not a failure.
  getDataSources.mockRejectedValueOnce(error);
  const command = { name: 'get_state', args: {} } as const;
  expect(await ask(command)).toEqual({ ok: false, error: 'Corvane could not do that.' });
  expect(log.mock.calls).toEqual([['Assistant command get_state failed', error]]);
  getDataSources.mockResolvedValueOnce(null);
  expect(await ask(command)).toMatchObject({ ok: true, data: { navigation_data: null } });
  // Reading the state is not announced to the pilot, whether it works or fails.
  expect(tell).not.toHaveBeenCalled();
});

test('there are words for everything that an assistant can change', () => {
  // Tools that only read need no words. Both lists must match exactly, so a text without a tool
  // fails just like a tool without a text.
  const actions = ASSISTANT_TOOLS.filter(({ readOnly }) => !readOnly).map(({ name }) => name);
  expect(Object.keys(en.assistant.actions).sort()).toEqual(actions.sort());
});
