// @vitest-environment happy-dom
import type { AppMenuItem } from '@common/app/appMenu';
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { AppMenu } from './AppMenu';
import { collectMenuShortcuts } from './collectMenuShortcuts';
import { formatAccelerator } from './formatAccelerator';

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

const item = (id: string, accelerator?: string): AppMenuItem => ({
  id,
  type: 'normal',
  label: `The ${id}`,
  enabled: true,
  accelerator,
});
const menu = (id: string, submenu: AppMenuItem[]): AppMenuItem => ({
  ...item(id),
  type: 'submenu',
  submenu,
});

// Each row holds an accelerator, its form on macOS as one joined string, and its form elsewhere as
// one entry per key. On macOS Shift comes before Command whatever order was given. In
// "CmdOrCtrl++" the last plus is the key itself, not a separator.
test.each([
  ['CmdOrCtrl+Shift+D', ['⇧⌘D'], ['Ctrl', 'Shift', 'D']],
  ['Alt+Shift+Left', ['⌥⇧←'], ['Alt', 'Shift', '←']],
  ['CmdOrCtrl++', ['⌘+'], ['Ctrl', '+']],
  ['F11', ['F11'], ['F11']],
  ['Super+Escape', ['Super⎋'], ['Win', 'Esc']],
])('%s is written %j on macOS and %j elsewhere', (accelerator, mac, others) => {
  expect(formatAccelerator(accelerator, 'darwin')).toEqual(mac);
  expect(formatAccelerator(accelerator, 'linux')).toEqual(others);
});

test('shortcuts are collected from all levels of a menu, and menus without any are left out', () => {
  // "close" has no shortcut and is dropped, "first" moves up from its submenu into the group of
  // "file", and "help" goes because nothing in it is left.
  const groups = collectMenuShortcuts([
    menu('file', [item('open', 'F1'), menu('recent', [item('first', 'F2')]), item('close')]),
    menu('help', [item('about')]),
  ]);
  expect(groups).toEqual([
    {
      group: 'The file',
      items: [
        { id: 'open', label: 'The open', accelerator: 'F1' },
        { id: 'first', label: 'The first', accelerator: 'F2' },
      ],
    },
  ]);
});

test('a chosen item runs once the focus is back where it was, so that "Paste" finds its field', async () => {
  // Returns the id of whatever has the focus at the moment of the call, which is how the test
  // learns where a paste would have landed.
  const clickMenuItem = vi.fn(() => document.activeElement?.id);
  vi.stubGlobal('appAPI', {
    platform: 'linux',
    getAppMenu: async () => [item('paste', 'CmdOrCtrl+V')],
    clickMenuItem,
  });
  render(
    <>
      <input id="field" />
      <AppMenu />
    </>,
  );
  // The field needs the focus before the menu opens, or there would be nothing to give it back to.
  screen.getByRole('textbox').focus();
  // The menu opens on the press of the main button, so a pointerdown is sent here and not a click.
  fireEvent.pointerDown(screen.getByRole('button'), { button: 0, ctrlKey: false });
  fireEvent.click(await screen.findByRole('menuitem', { name: /The paste/ }));
  // The item doesn't run within the click but after the menu has closed, so the test has to wait
  // for it.
  await waitFor(() => expect(clickMenuItem).toHaveBeenCalledExactlyOnceWith('paste'));
  // Had the item run too early, the focus would still be in the menu and the id would be another.
  expect(clickMenuItem).toHaveReturnedWith('field');
});
