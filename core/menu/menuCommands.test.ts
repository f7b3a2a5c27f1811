import { ANALYTICS_EVENTS } from '@common/analytics/events';
import { MENU_COMMANDS } from '@common/app/appMenu';
import { createTestElectron } from '@core/windows/testElectron';
import { expect, test, vi } from 'vitest';
import { createMenuCommands } from './menuCommands';

function createCommands() {
  const { electron } = createTestElectron();
  const [main, strip] = ['Main', 'Strip'].map((title) => new electron.BrowserWindow({ title }));
  if (!main || !strip) throw new Error('no windows');
  const done: string[] = [];
  const shortcuts: unknown[] = [];
  // The main window has the focus until focusStrip changes the answer.
  const getFocusedWindow = vi.fn(() => main);
  const run = createMenuCommands({
    // The focus and the file manager are all that is asked of the application shell.
    electron: {
      BrowserWindow: { getFocusedWindow },
      shell: { showItemInFolder: (path: string) => done.push(`show ${path}`) },
    } as unknown as typeof import('electron'),
    mainWindow: {
      current: () => main,
      focus: () => void done.push('focus'),
      // The first argument is the channel, so the second is the command that the page receives.
      send: (...event: unknown[]) => void done.push(`page: ${event[1]}`),
    },
    flightStrip: { toggle: () => void done.push('toggle strip') },
    analytics: { track: (_event, properties) => void shortcuts.push(properties) },
    broadcast: (...event: unknown[]) => void done.push(`all: ${event}`),
    logFilePath: '/log',
  });
  return { run, done, shortcuts, strip, focusStrip: () => getFocusedWindow.mockReturnValue(strip) };
}

test('does its own commands, and hands the page the others', () => {
  const { run, done, shortcuts } = createCommands();
  for (const command of [
    'flightStripWindow',
    'focusSearch',
    'openLogs',
    'flightStripLock',
  ] as const)
    run(command);
  // The lock reaches the page without a 'focus' before it, whereas zoomIn below brings the main
  // window forward first.
  expect(done).toEqual(['toggle strip', 'all: focus-search', 'show /log', 'page: flightStripLock']);
  done.length = 0;
  run('zoomIn');
  expect(done).toEqual(['focus', 'page: zoomIn']);

  shortcuts.length = 0;
  MENU_COMMANDS.forEach(run);
  const names = ANALYTICS_EVENTS.shortcut_used.shortcut.values;
  // The comparison is in order, so the analytics values must list the commands in snake case in
  // the same sequence as MENU_COMMANDS.
  expect(shortcuts).toEqual(names.map((shortcut) => ({ shortcut })));
});

test('closes the small window that has the focus, and leaves the main one to its page', () => {
  const { run, done, strip, focusStrip } = createCommands();
  run('closeWindow');
  expect(done).toEqual(['page: closeWindow']);
  focusStrip();
  run('closeWindow');
  expect(strip.isDestroyed()).toBe(true);
  // The one entry is from the first closeWindow, so the page heard nothing of the second.
  expect(done).toHaveLength(1);
});
