// @vitest-environment happy-dom
import type { AddonResult } from '@common/addons/addonResult';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { browserActionError } from './addonErrors';
import { useAddonSwitch } from './useAddonSwitch';

const listKey = ['addon', 'aircraft'];

afterEach(() => vi.unstubAllGlobals());

test('switches show at once, wait for each other, and return when they fail', async () => {
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  const client = new QueryClient();
  client.setQueryData(listKey, [
    { folderName: 'Tern', enabled: true },
    { folderName: 'Gull', enabled: true },
  ]);
  const isOn = () =>
    client.getQueryData<{ enabled: boolean }[]>(listKey)?.map(({ enabled }) => enabled);
  // Holds the resolver of each toggle that has started, in order, so the test decides when and how
  // the disk answers.
  const answers: ((result: AddonResult<boolean>) => void)[] = [];
  const toggle = () => new Promise<AddonResult<boolean>>((resolve) => answers.push(resolve));
  const { result } = renderHook(
    () => useAddonSwitch({ listKey, toggle, toError: browserActionError }),
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <QueryClientProvider client={client}>{children}</QueryClientProvider>
      ),
    },
  );

  act(() => {
    // Both rows flip in onMutate, which runs even for a switch that is still waiting. The shared
    // scope lets only the first reach toggle, hence two changed rows but one pending answer.
    result.current.mutate('Tern');
    result.current.mutate('Gull');
  });
  await waitFor(() => expect(isOn()).toEqual([false, false]));
  expect(answers).toHaveLength(1);

  const error = { code: 'TOGGLE_FAILED', path: '/x', reason: 'Item is locked' } as const;
  act(() => answers[0]?.({ ok: false, error }));
  // The failure flips Tern alone back; restoring a snapshot of the whole list would also have
  // undone Gull.
  await waitFor(() => expect(isOn()).toEqual([true, false]));
  // While Gull still waits, two mutations count as running, so onSettled returns before it
  // invalidates the list.
  expect(client.getQueryState(listKey)?.isInvalidated).toBe(false);

  await waitFor(() => expect(answers).toHaveLength(2));
  act(() => answers[1]?.({ ok: true, value: false }));
  await waitFor(() => expect(client.getQueryState(listKey)?.isInvalidated).toBe(true));
  // No query observes the list here, so invalidating marks it stale without reading it anew, and
  // the cached values stay.
  expect(isOn()).toEqual([true, false]);
});
