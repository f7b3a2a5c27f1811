/*
 * Calls the system operations by name, with Electron's shell, clipboard and dialog replaced by
 * mocks and with real files in a temporary folder for the path checks. Before each test the mocks'
 * calls are cleared, a new folder is made and the operations are registered again, which leaves
 * the new registry's caller in the shared variable call. Tests compare the answer that a page
 * would get and, where it matters, which mocks were reached.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createTestRegistry } from '../bridge/testRegistry';
import { registerSystemOperations } from './systemOperations';

const shell = { openExternal: vi.fn(), openPath: vi.fn(), showItemInFolder: vi.fn() };
const clipboard = { write: vi.fn(), writeText: vi.fn() };
const dialog = { showOpenDialog: vi.fn() };
let folder: string;
let call: ReturnType<typeof createTestRegistry>['call'];

beforeEach(() => {
  // The mocks outlive a test, so without this the call counts and the lists in mock.calls would
  // include earlier tests and rows.
  vi.clearAllMocks();
  folder = mkdtempSync(join(tmpdir(), 'system-'));
  const { registry, call: callOperation } = createTestRegistry();
  call = callOperation;
  // Object serves as the ClipboardItem constructor because new Object(value) gives the same value
  // back; clipboard.write then simply receives the map from type to Blob.
  const electron = { shell, clipboard, dialog, ClipboardItem: Object };
  registerSystemOperations(registry, {
    // Only what these operations call.
    electron: electron as unknown as typeof import('electron'),
    mainWindow: { current: () => null },
    logger: createTestLogger(),
    logFilePath: join(folder, 'corvane.log'),
    userDataFolder: folder,
  });
});
afterEach(() => rmSync(folder, { recursive: true }));

// The refusals arise in two places. The second to fourth rows reach the handler, which names the
// reason. The last two fail the schema and get its fixed answer: null is no string, and the long
// address has 24 + 2000 characters where 2000 are allowed.
test.each([
  ['https://corvane.example/a', { success: true }],
  ['ftp://corvane.example/a', { success: false, error: 'Only HTTP/HTTPS URLs are allowed' }],
  ['file:///etc/passwd', { success: false, error: 'Only HTTP/HTTPS URLs are allowed' }],
  ['corvane', { success: false, error: 'Invalid URL format' }],
  [`https://corvane.example/${'a'.repeat(2_000)}`, { success: false, error: 'Invalid URL' }],
  [null, { success: false, error: 'Invalid URL' }],
])('opens only web addresses: %s', async (address, answer) => {
  expect(await call('app:openExternal', address)).toEqual(answer);
  expect(shell.openExternal).toHaveBeenCalledTimes(answer.success ? 1 : 0);
});

test('says so when the system could not open an address', async () => {
  shell.openExternal.mockRejectedValueOnce(new Error('no browser'));
  expect(await call('app:openExternal', 'https://corvane.example')).toEqual({
    success: false,
    error: 'no browser',
  });
});

test('opens folders, shows files, and says so of other paths', async () => {
  const file = join(folder, 'plan.fms');
  writeFileSync(file, '');
  // Meant for the two folder calls that reach the shell, the first in the loop and the one after
  // the refused paths. The file and the refused paths use up neither result, or the last answer
  // would be a different one.
  shell.openPath.mockResolvedValueOnce('').mockResolvedValueOnce('no file manager');
  for (const path of [folder, file]) expect(await call('app:openPath', path)).toBe('');
  // Two fail the schema, the path with two dots and the number; the other two fail in stat, one
  // because nothing is there and one because Node takes no null byte in a path. The first is
  // written as text because join would resolve the dots away.
  for (const path of [`${folder}/x/..`, join(folder, 'missing'), 'a\0b', 7]) {
    expect(await call('app:openPath', path)).not.toBe('');
  }
  expect(await call('app:openPath', folder)).toBe('no file manager');
  expect(shell.openPath.mock.calls).toEqual([[folder], [folder]]);
  expect(shell.showItemInFolder.mock.calls).toEqual([[file]]);
});

test('a double click on the choice of a folder opens one dialog', async () => {
  dialog.showOpenDialog.mockResolvedValue({ canceled: false, filePaths: [folder] });
  // Both calls are made before either is awaited, so the second finds the first still asking and
  // answers null. Awaited one after the other, they would open two dialogs.
  const twice = [call('app:pickDirectory', {}), call('app:pickDirectory', {})];
  expect(await Promise.all(twice)).toEqual([folder, null]);
  expect(dialog.showOpenDialog).toHaveBeenCalledOnce();
});

test('copies PNG pictures only', async () => {
  const png = 'data:image/png;base64,';
  expect(await call('app:clipboardWriteImage', `${png}iVBORw==`)).toBe(true);
  // Three ways lead to the same false: the bare prefix passes the schema but holds no bytes, the
  // JPEG prefix fails the schema, and the last call fails in the clipboard's own write.
  expect(await call('app:clipboardWriteImage', png)).toBe(false);
  expect(await call('app:clipboardWriteImage', 'data:image/jpeg;base64,iVBORw==')).toBe(false);
  clipboard.write.mockRejectedValueOnce(new Error('busy'));
  expect(await call('app:clipboardWriteImage', `${png}iVBORw==`)).toBe(false);
});
