// @vitest-environment happy-dom
import { useAddonManagerStore } from '@app/addons/useAddonManagerStore';
import { initI18n } from '@app/locales/i18n';
import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { SceneryPanel } from './SceneryPanel';
import { testPack } from './testPack';

afterEach(() => {
  // Unmounting comes first, while the stubbed APIs that the panel calls are still there.
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * A failed answer to analyze. Its content is the text that the first test looks for in the alert.
 */
const damaged = {
  ok: false,
  error: { code: 'INI_PARSE_ERROR', line: 1, content: 'It has no header' },
};

/**
 * The globals are stubbed before rendering because the panel's queries call them as soon as it
 * mounts. A new client for each call keeps one test's cached list out of the next. The scenery API
 * has just the methods that the test hands in.
 */
function showPanel(scenery: object) {
  void initI18n();
  vi.stubGlobal('addonManagerAPI', { scenery });
  vi.stubGlobal('xplaneAPI', { getPath: async () => '/X-Plane 12' });
  const client = new QueryClient();
  render(
    <QueryClientProvider client={client}>
      <TooltipProvider>
        <SceneryPanel />
      </TooltipProvider>
    </QueryClientProvider>,
  );
  return client;
}

test("what the pilot has begun outlasts a moment in which X-Plane's list can't be read", async () => {
  // Answers with a readable list unless a single answer has been queued in front of it.
  const analyze = vi.fn(async () => ({ ok: true, value: [testPack('Alps')] }) as object);
  const client = showPanel({ analyze });
  const search = await screen.findByPlaceholderText('Search');
  fireEvent.change(search, { target: { value: 'alp' } });

  // Queued after the first read is through, so that only the reread fails.
  analyze.mockResolvedValueOnce(damaged);
  await client.invalidateQueries({ queryKey: addonQueryKeys.sceneryList });
  expect((await screen.findByRole('alert')).textContent).toContain('It has no header');
  // Being the same element, and not merely one with the same text, shows that the search field was
  // never mounted anew.
  expect(screen.getByDisplayValue('alp')).toBe(search);
});

test('a backup that takes the place of a damaged list brings its own order', async () => {
  const packs = ['Alps', 'Berlin'].map((name) => testPack(name));
  // Stands for moves not yet saved, which the restored list has to replace.
  useAddonManagerStore.setState({ unsavedOrder: ['Berlin', 'Alps'] });
  const analyze = vi.fn(async () => ({ ok: true, value: packs }) as object);
  // The first read fails, so the panel starts with the damaged list; the read after the restore
  // gets the default answer.
  analyze.mockResolvedValueOnce(damaged);
  const listBackups = async () => [{ path: '/backup.ini', timestamp: 0 }];
  showPanel({ analyze, listBackups, restore: async () => ({ ok: true }) });
  fireEvent.click(await screen.findByRole('button', { name: 'Scenery Backups' }));
  fireEvent.click(await screen.findByRole('button', { name: 'Restore' }));
  await screen.findByPlaceholderText('Search');
  // The order is cleared after the restore call has succeeded, which need not be done when the
  // search field appears, so the check waits.
  await waitFor(() => expect(useAddonManagerStore.getState().unsavedOrder).toBeNull());
});
