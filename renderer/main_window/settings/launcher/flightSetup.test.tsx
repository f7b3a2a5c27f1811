// @vitest-environment happy-dom
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FlightSetupTab } from './FlightSetupTab';

/**
 * Read anew at each call, since an update replaces the launcher object and a held one would go
 * stale.
 */
const launcher = () => useSettingsStore.getState().launcher;
const button = (name: string | RegExp) => screen.getByRole<HTMLButtonElement>('button', { name });
const type = (field: HTMLElement, value: string) => fireEvent.change(field, { target: { value } });

let close: () => void;
beforeEach(() => {
  // Must be there before the render below, as the tab may ask for the command line flags once it
  // is mounted.
  vi.stubGlobal('appAPI', { getCliFlags: async () => ({ xpArgs: [] }) });
  // The store is a module's and outlives a test, so what one test saved would otherwise show up in
  // the next.
  useSettingsStore.setState(useSettingsStore.getInitialState());
  close = render(
    <QueryClientProvider client={new QueryClient()}>
      <TooltipProvider>
        <FlightSetupTab />
      </TooltipProvider>
    </QueryClientProvider>,
  ).unmount;
});
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test('a port is kept as its field is left or the settings close, and anything else is dropped', () => {
  const field = screen.getByLabelText<HTMLInputElement>('settings.launcher.webApiPort');
  const error = () => screen.queryByText('settings.launcher.webApiPortInvalid');
  // The rows build on each other: the last three expect 9000 because the second saved it and a
  // rejected text leaves it alone. Full-width digits and outer blanks are accepted.
  for (const [text, port] of [
    ['８０９０', 8090],
    [' 9000 ', 9000],
    ['80', 9000],
    ['9000.5', 9000],
    ['', 9000],
  ] as const) {
    type(field, text);
    // An empty field is dropped like the other bad texts, but without an error.
    expect(error() !== null).toBe(text === '80' || text === '9000.5');
    fireEvent.blur(field);
    expect(field.value).toBe(String(port));
    expect(launcher().webApiPort).toBe(port);
  }
  fireEvent.click(button('settings.launcher.webApiPortReset'));
  expect(launcher().webApiPort).toBe(8086);

  // No blur comes after this change, so the port is still 8086 until the unmount saves the draft.
  type(field, '8087');
  expect(launcher().webApiPort).toBe(8086);
  close();
  expect(launcher().webApiPort).toBe(8087);
});

test('a variable that is there gets its new value, and a name must be one', () => {
  const name = screen.getByLabelText('settings.launcher.envNamePlaceholder');
  const value = screen.getByLabelText('settings.launcher.envValuePlaceholder');
  const add = (entry: string) => {
    const [variable = '', text = ''] = entry.split('=');
    type(name, variable);
    type(value, text);
    fireEvent.keyDown(value, { key: 'Enter' });
  };
  // "1ABC" starts with a digit and "MY-VAR" has a hyphen, so neither is added. The last entry is
  // trimmed to the name MY_VAR and replaces its value, but the value keeps its leading blank. An
  // empty value, as for _X, is allowed.
  for (const entry of ['MY_VAR=1', '_X=', '1ABC=3', 'MY-VAR=4', ' MY_VAR = 2']) add(entry);
  expect(launcher().launchEnv).toEqual([
    { name: '_X', value: '' },
    { name: 'MY_VAR', value: ' 2' },
  ]);
});

test('an argument that wants a value is completed before it is kept', async () => {
  const pick = (text: RegExp) => {
    fireEvent.click(button('settings.xplane.launchArgsBrowse'));
    fireEvent.click(screen.getByRole('option', { name: text }));
  };
  const field = screen.getByLabelText<HTMLInputElement>('settings.xplane.launchArgs');
  pick(/--no_sound/);
  pick(/--window=/);
  expect(launcher().customLaunchArgs).toEqual(['--no_sound']);
  expect(field.value).toBe('--window=');
  // Two arguments in one text are saved as two, however many blanks part them. The last two texts
  // come to the same argument, which is saved once.
  for (const text of ['--window=1920x1080  --fake_vr', ' --verbose ', '--verbose']) {
    type(field, text);
    fireEvent.keyDown(field, { key: 'Enter' });
  }
  expect(launcher().customLaunchArgs).toEqual([
    ...['--no_sound', '--window=1920x1080', '--fake_vr', '--verbose'],
  ]);

  fireEvent.click(button('settings.xplane.launchArgsBrowse'));
  const isOffered = (text: RegExp) =>
    screen.getByRole('option', { name: text }).getAttribute('aria-disabled') !== 'true';
  // "--window=" is no longer offered although it was saved with a value, as the saved
  // "--window=1920x1080" starts with it.
  expect([/--window=/, /--no_sound/, /--lang=/].map(isOffered)).toEqual([false, false, true]);
});

test('a double click removes one argument, and not the next that moves up', () => {
  act(() => {
    useSettingsStore.getState().updateLauncherSettings({ customLaunchArgs: ['--a', '--b'] });
  });
  fireEvent.click(button('common.remove --a'), { detail: 1 });
  // A detail of 2 marks the second click of a double click, which by now lands on the button of
  // "--b".
  fireEvent.click(button('common.remove --b'), { detail: 2 });
  expect(launcher().customLaunchArgs).toEqual(['--b']);
});
