// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { ReactNode } from 'react';
import { toast } from 'sonner';
import { afterEach, expect, test, vi } from 'vitest';
import { useSendToFms } from './useSendToFms';

afterEach(() => {
  vi.unstubAllGlobals();
  // Sonner keeps its toasts outside the rendered tree, so without this they would still be there
  // for a later test.
  toast.dismiss();
});

test("a plan is not written where X-Plane's drive is away, and the pilot learns why", async () => {
  void initI18n();
  // Echoes the file name as the path and succeeds whenever it is called, so a failure seen here
  // must come from before the download.
  const downloadFmsFile = vi.fn(async ({ filename }) => ({ success: true, path: filename }));
  vi.stubGlobal('simbriefAPI', { downloadFmsFile });
  vi.stubGlobal('analyticsAPI', { track: vi.fn() });
  vi.stubGlobal('appAPI', { isSetupComplete: async () => false });
  const getActiveInstallation = async () => ({ id: '1', name: 'Main', path: '/drive/X-Plane 12' });
  vi.stubGlobal('xplaneAPI', { getActiveInstallation });
  const { result } = renderHook(useSendToFms, {
    wrapper: ({ children }: { children: ReactNode }) => (
      <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
    ),
  });
  const item = (label: string, folderPath: string) => ({
    id: label,
    label,
    formatKey: 'xpn',
    folderPath,
    url: 'https://www.simbrief.com/a.fms',
    filename: `${label}.fms`,
  });
  // The first folder lies within the active installation, the second outside it. Only the first
  // may be held back.
  const items = [item('X-Plane', '/drive/X-Plane 12/Output/FMS plans'), item('Mine', '/home/pat')];
  // The wait covers both items, since send settles after the last one.
  await act(() => result.current.send(items));
  expect(downloadFmsFile.mock.calls.map(([{ filename }]) => filename)).toEqual(['Mine.fms']);
  // The held back file still has to leave a toast with the reason, not just be skipped.
  expect(JSON.stringify(toast.getToasts())).toContain("X-Plane isn't where it was");
});
