// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { TooltipProvider } from '@app/ui/Tooltip';
import type { AssistantStatus, TabletAccessStatus } from '@common/remote/access';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen, waitFor, within } from '@testing-library/react';
import type { ReactNode } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AssistantTab } from './AssistantTab';
import { assistantConfigPath } from './assistantConfigPath';
import { TabletAccessTab } from './TabletAccessTab';

/**
 * Two urls, to tell the scanned address from the others, and an empty userAgent, so the device is
 * headed by its ip.
 */
const tablet: TabletAccessStatus = {
  enabled: true,
  running: true,
  port: 8480,
  token: 't',
  urls: ['http://10.0.0.2:8480/?token=t', 'http://10.1.0.2:8480/?token=t'],
  clients: [{ id: 'remote:1', ip: '10.0.0.7', userAgent: '', connectedAt: '2026-07-01T10:00:00Z' }],
  error: null,
};
/**
 * One tool call, so the list has to use the singular text.
 */
const assistant: AssistantStatus = {
  enabled: true,
  running: true,
  port: 8481,
  token: 'old key',
  url: 'http://127.0.0.1:8481/mcp',
  clients: [{ name: 'Cursor', lastSeenAt: '2026-07-01T10:00:00Z', toolCalls: 1 }],
  error: null,
};
/**
 * Answers like the real API, with the whole status after the change. Methods that no test triggers
 * are left out.
 */
const remoteAccessAPI = {
  getStatus: vi.fn(async () => tablet),
  setPort: vi.fn(async (port: number) => ({ ...tablet, port })),
  // Returns a function because the hook uses the result as its effect's cleanup.
  onStatusChanged: () => () => undefined,
};
const assistantAPI = {
  getStatus: vi.fn(async () => assistant),
  resetToken: vi.fn(async () => ({ ...assistant, token: 'new key' })),
  openConfigFolder: vi.fn(async () => false),
  onStatusChanged: () => () => undefined,
};

// Texts must be loaded before rendering, since the tests look elements up by their English
// wording. Clearing the mocks forgets earlier calls but keeps their implementations. The globals
// have to stand before a component renders, as it reads them then.
beforeEach(async () => {
  await initI18n();
  vi.clearAllMocks();
  vi.stubGlobal('appAPI', { platform: 'win32', isRemoteClient: false });
  vi.stubGlobal('remoteAccessAPI', remoteAccessAPI);
  vi.stubGlobal('assistantAPI', assistantAPI);
});
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

/**
 * A new QueryClient for each call, since a cached status would count as fresh for ten seconds and
 * leak into the next test.
 */
const show = (tab: ReactNode) =>
  render(
    <QueryClientProvider client={new QueryClient()}>
      <TooltipProvider>{tab}</TooltipProvider>
    </QueryClientProvider>,
  );

test('on a tablet both tabs send the pilot to the computer, and ask it nothing', () => {
  // Replaces the desktop value set in beforeEach, and must come before rendering.
  vi.stubGlobal('appAPI', { platform: 'linux', isRemoteClient: true });
  show([<TabletAccessTab key="tablet" />, <AssistantTab key="assistant" />]);
  expect(screen.getAllByText('Available in Corvane on your computer')).toHaveLength(2);
  expect(remoteAccessAPI.getStatus).not.toHaveBeenCalled();
  expect(assistantAPI.getStatus).not.toHaveBeenCalled();
});

test('the first address is the code, and the others are named', async () => {
  show(<TabletAccessTab />);
  expect(await screen.findByRole('img', { name: tablet.urls[0] })).toBeTruthy();
  expect(screen.getByText(`Also reachable at ${tablet.urls[1]}`)).toBeTruthy();
  // Matches the heading alone, because the line below has the time after the ip.
  expect(screen.getByText('10.0.0.7')).toBeTruthy();
});

test('a port is taken when its field is left, unless it is none', async () => {
  show(<TabletAccessTab />);
  const field = await screen.findByLabelText<HTMLInputElement>('Port');
  // Before the status arrives the field is empty and locked.
  await waitFor(() => expect(field.value).toBe('8480'));
  // Types a value, notes whether the error shows, then leaves the field. The error has to be read
  // before the blur, which drops the draft and the error with it.
  const leaveWith = (value: string) => {
    fireEvent.change(field, { target: { value } });
    const error = screen.queryByText('Enter a number between 1024 and 65535.');
    fireEvent.blur(field);
    return error !== null;
  };
  // 80 lies below the lowest port, 1024, and is refused; 8480 is valid but already in force.
  // Neither may reach setPort.
  expect([leaveWith('80'), leaveWith('8480')]).toEqual([true, false]);
  expect(field.value).toBe('8480');
  expect(remoteAccessAPI.setPort).not.toHaveBeenCalled();
  leaveWith(' 8485 ');
  await waitFor(() => expect(field.value).toBe('8485'));
  // The blanks around the number are gone, and one call with one argument shows that nothing else
  // was passed along.
  expect(remoteAccessAPI.setPort.mock.calls).toEqual([[8485]]);
});

test('a new key is made only when the pilot confirms it, and then stands everywhere', async () => {
  const { container } = show(<AssistantTab />);
  expect(await screen.findByText('1 action')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'New key' }));
  expect(assistantAPI.resetToken).not.toHaveBeenCalled();
  // Searched inside the dialog, because the button that opened it has the same name.
  fireEvent.click(within(screen.getByRole('alertdialog')).getByRole('button', { name: 'New key' }));
  // Covers the key row and the snippet together, as the old key must be gone from the whole tab.
  await waitFor(() => expect(container.textContent).not.toContain('old key'));
  expect(container.querySelector('code')?.textContent).toContain('Bearer new key');
});

// The cases cover a program without a file, a Windows-only folder that wins over the usual one,
// both base folders, and a platform that falls back to the default folders.
test.each([
  ['claude-code', 'linux', null],
  [
    'claude-desktop',
    'win32',
    '%LOCALAPPDATA%\\Claude-Data\\claude_pzs8sxrjxfjjc\\claude_desktop_config.json',
  ],
  ['claude-desktop', 'linux', '~/.config/Claude/claude_desktop_config.json'],
  ['cursor', 'win32', '%USERPROFILE%\\.cursor\\mcp.json'],
  ['vscode', 'darwin', '~/Library/Application Support/Code/User/mcp.json'],
  ['lm-studio', 'linux', '~/.lmstudio/mcp.json'],
] as const)('%s has its settings on %s in %s', (id, platform, path) => {
  expect(assistantConfigPath(id, platform)).toBe(path);
});
