// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { LuaScriptsDialog } from './LuaScriptsDialog';

// Unmounting comes first, so that no component is still mounted when the stubbed addonManagerAPI
// is taken away.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test('a script goes once the pilot has answered the question, which a double click does not', async () => {
  void initI18n();
  // Plays the part of the disk: deleting "hud.lua" leaves only "wipers", and the next scan reports
  // just that.
  let names = ['hud', 'wipers'];
  const deleteLuaScript = vi.fn(async (fileName: string) => {
    names = names.filter((name) => `${name}.lua` !== fileName);
    return { ok: true };
  });
  const scanLuaScripts = async () => ({
    ok: true,
    value: names.map((name) => ({ fileName: `${name}.lua`, displayName: name, enabled: true })),
  });
  vi.stubGlobal('addonManagerAPI', { browser: { scanLuaScripts, deleteLuaScript } });
  const close = vi.fn();
  render(
    <QueryClientProvider client={new QueryClient()}>
      <TooltipProvider>
        <LuaScriptsDialog isOpen onClose={close} />
      </TooltipProvider>
    </QueryClientProvider>,
  );
  // Taken before any question is open, while "Delete" still means the buttons in the rows. The
  // first one belongs to "hud".
  const [trash] = await screen.findAllByRole('button', { name: 'Delete' });
  // fireEvent.click does not move the focus, so it is set by hand for the later check that it
  // returns. getByRole fails on more than one match, so the open question must hide the row
  // buttons from it.
  const ask = async () => {
    trash?.focus();
    fireEvent.click(trash as HTMLElement, { detail: 1 });
    await screen.findByText('Delete script "hud.lua"? This cannot be undone.');
    return screen.getByRole('button', { name: 'Delete' });
  };

  // The question can open with its button under the pointer.
  fireEvent.click(await ask(), { detail: 2 });
  // The click with detail 2 must have left the question open, or getByRole would throw here.
  fireEvent.keyDown(screen.getByRole('alertdialog'), { key: 'Escape' });
  await waitFor(() => expect(document.activeElement).toBe(trash));
  // Escape may close the question only, not the scripts dialog around it.
  expect(close).not.toHaveBeenCalled();
  expect(deleteLuaScript).not.toHaveBeenCalled();

  fireEvent.click(await ask(), { detail: 1 });
  // The row goes only when the list is scanned again after the deletion.
  await waitFor(() => expect(screen.queryByText('hud')).toBeNull());
  expect(deleteLuaScript).toHaveBeenCalledExactlyOnceWith('hud.lua');
});
