// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { SceneryPanel } from './SceneryPanel';
import { testPack } from './testPack';

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test("what the pilot has begun outlasts a moment in which X-Plane's list can't be read", async () => {
  void initI18n();
  const analyze = vi.fn(async () => ({ ok: true, value: [testPack('Alps')] }) as object);
  vi.stubGlobal('addonManagerAPI', { scenery: { analyze } });
  vi.stubGlobal('xplaneAPI', { getPath: async () => '/X-Plane 12' });
  const client = new QueryClient();
  render(
    <QueryClientProvider client={client}>
      <TooltipProvider>
        <SceneryPanel />
      </TooltipProvider>
    </QueryClientProvider>,
  );
  const search = await screen.findByPlaceholderText('Search');
  fireEvent.change(search, { target: { value: 'alp' } });

  const error = { code: 'INI_PARSE_ERROR', line: 1, content: 'It has no header' };
  analyze.mockResolvedValueOnce({ ok: false, error });
  await client.invalidateQueries({ queryKey: addonQueryKeys.sceneryList });
  expect((await screen.findByRole('alert')).textContent).toContain('It has no header');
  expect(screen.getByDisplayValue('alp')).toBe(search);
});
