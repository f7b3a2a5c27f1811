/*
 * Runs a test program on the host and checks it from both sides: `app.page` evaluates scripts in
 * its page, `app.run` in the program, where they leave what they observed in `notes`. One program
 * serves the tests in turn. Before each, the page is reloaded and the notes are emptied, while
 * what a test has set up in the program itself stays. A test that damages the program or needs a
 * fresh one calls `restart`.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, beforeEach, expect, onTestFinished, test } from 'vitest';
import { createUserDataFolder, runProgram } from '../tests/support/startApp';
import {
  buildTestProgram,
  startTestProgram,
  TEST_COMMAND,
  type TestProgram,
} from './testProgram/startTestProgram';

/**
 * Stays the same across restarts, so a new program finds what an earlier one stored.
 */
let userDataFolder: string;
let app: TestProgram;

/** The tests share a program, whose page is loaded anew for each. */
beforeAll(async () => {
  await buildTestProgram();
  userDataFolder = createUserDataFolder();
  app = await startTestProgram(userDataFolder);
});
beforeEach(async () => {
  await app.page.reload();
  await app.run('notes.splice(0)');
});
afterAll(async () => {
  await app.stop();
  rmSync(userDataFolder, { recursive: true });
});

async function restart(): Promise<void> {
  // The old program has to end first, since another start with the same folder would hand over its
  // command line and end.
  expect(await app.stop()).toBe(0);
  app = await startTestProgram(userDataFolder);
}

test('calls, answers of any size, failures and events cross', async () => {
  const answers = await app.page.evaluate(async () => {
    // The `undefined` has to arrive as an argument of its own: `true && 2` answers 2.
    const missing = await program.run('args[0] === undefined && args.length', undefined, null);
    // Each `ü` takes two bytes in UTF-8, so this is 6 MB of text, yet its length on arrival is
    // 3,000,000.
    const large = await program.run('"ü".repeat(3e6)');
    const nothing = await program.run('undefined');
    const failure = await program.run('missingName').catch(String);
    const events: unknown[] = [];
    const stop = program.on('news', (...args) => events.push(args));
    await program.run('sender.send("news", undefined, { a: 1 })');
    stop();
    await program.run('sender.send("news", 2)');
    return [missing, String(large).length, nothing, failure, events];
  });
  expect(answers).toEqual([
    2,
    3_000_000,
    undefined,
    "Error: Error invoking remote method 'run': ReferenceError: missingName is not defined",
    [[undefined, { a: 1 }]],
  ]);
});

test('the browser keeps no copy of a large answer, which is asked for once', async () => {
  const copy = await app.page.evaluate(async () => {
    await program.run('"x".repeat(3e6)');
    const address = performance.getEntriesByType('resource').at(-1)?.name ?? '';
    const inCache = { cache: 'only-if-cached', mode: 'same-origin' } as const;
    // With `only-if-cached` a fetch never goes to the network, so it fails unless the browser kept
    // a copy. `String` turns that failure into the text compared below.
    return [address, await fetch(address, inCache).then(({ status }) => status, String)];
  });
  expect(copy).toEqual([expect.stringContaining('/parcels/'), 'TypeError: Failed to fetch']);
});

test('a page gets what the preload script exposes, and no way to the program', async () => {
  const before = await app.page.evaluate(() => {
    // A frame has a window of its own, where these names could show up even if the page's window
    // lacks them.
    const frame = document.body.appendChild(document.createElement('iframe'));
    const names = ['callProgram', 'require', 'process'];
    return [window, frame.contentWindow].map((view) =>
      names.filter((name) => name in (view ?? {})),
    );
  });
  expect(before).toEqual([[], []]);
  // Assigning to what is exposed has to throw, so that a page cannot swap `run` for something
  // else.
  await expect(app.page.evaluate(() => Object.assign(program, { run: 1 }))).rejects.toThrow();
});

test('a page that crashed or hangs can be loaded anew', async () => {
  // The listener below would stay in the shared program, so the tests after this one get another.
  onTestFinished(restart);
  await app.run(`electron.app.on('render-process-gone', (event, page, { reason }) => {
    notes.push([page.id, reason]);
    page.reload();
  })`);
  // The wait starts before the crash, or the event could pass unseen.
  const reloaded = app.page.waitForEvent('crash').then(() => app.findPage(/first/));
  // `hang` never returns, so its evaluation can end only by failing with the crash; `allSettled`
  // lets that happen.
  await Promise.allSettled([app.run('sender.forcefullyCrashRenderer()'), app.page.evaluate(hang)]);
  expect(await (await reloaded).evaluate(() => program.run('notes'))).toEqual([[1, 'crashed']]);
});

test('a later start leaves its command line and ends', async () => {
  const args = ['corvane://airport/EDDB'];
  const later = await runProgram({ userDataFolder, args, command: TEST_COMMAND });
  expect(later).toEqual({ exitCode: 0, output: '' });
  await expect.poll(() => app.run('notes')).toEqual(args);
});

test('what pages store outlives the program, whose port changes', async () => {
  await app.page.evaluate(() => localStorage.setItem('key', 'kept'));
  await restart();
  expect(await app.page.evaluate(() => localStorage.getItem('key'))).toBe('kept');
});

test('the program decides where a page may go and what it opens', async () => {
  await app.run(`[
    sender.on('will-navigate', (event) => event.url.includes('second') && event.preventDefault()),
    sender.setWindowOpenHandler(({ url }) => (notes.push(url), { action: 'deny' })),
  ].length`);
  await app.page.getByRole('link').click();
  // The plain click above is refused by `will-navigate` and leaves no note. With Control the link
  // asks for a window, so the handler notes its address.
  await app.page.getByRole('link').click({ modifiers: ['Control'] });
  await app.page.evaluate(() => window.open('https://example.com/'));
  expect(await app.run('notes')).toEqual(['app://test/second', 'https://example.com/']);
  expect(await app.run('sender.getURL()')).toBe('app://test/first');
  await app.page.goBack();
  expect(app.page.url()).toContain('/first');
});

test('keys choose menu items, unless the page uses them', async () => {
  await app.run(`electron.Menu.setApplicationMenu(electron.Menu.buildFromTemplate([
    { label: 'File', submenu: [
      { id: 'open', accelerator: 'CmdOrCtrl+O', click: () => notes.push('open') },
      { id: 'find', accelerator: 'CmdOrCtrl+Shift+F', click: () => notes.push('find') },
    ] },
  ]))`);
  await app.page.evaluate(() =>
    window.addEventListener('keydown', (event) => event.key === 'o' && event.preventDefault()),
  );
  await app.page.keyboard.press('Control+o');
  await app.page.keyboard.press('Control+Shift+F');
  const isLeftToChromium = await app.page.evaluate(() =>
    [
      { key: 'c', code: 'KeyC' },
      { key: 'n', code: 'KeyN' },
      // French, twice Russian, and Greek.
      { key: 'q', code: 'KeyA' },
      { key: 'с', code: 'KeyC' },
      { key: 'А', code: 'KeyF', shiftKey: true },
      { key: 'ω', code: 'KeyV' },
    ].map((pressed) => {
      const options = { ...pressed, ctrlKey: true, bubbles: true, cancelable: true };
      return document.body.dispatchEvent(new KeyboardEvent('keydown', options));
    }),
  );
  // `dispatchEvent` answers false where a key was taken. The French `q` is taken although it sits
  // on KeyA, so a Latin letter counts by itself. The others count by their place: `с` on KeyC is
  // left alone like `c`, and `А` on KeyF chooses `find`, which is the second `find` in the notes.
  expect(isLeftToChromium).toEqual([true, false, false, true, false, true]);
  await app.run(`electron.Menu.getApplicationMenu().getMenuItemById('open').click()`);
  expect(await app.run('notes')).toEqual(['find', 'find', 'open']);
});

test('a dropped file has a path', async () => {
  const file = join(userDataFolder, 'dropped.zip');
  writeFileSync(file, '');
  const paths = app.page.evaluate(
    () =>
      new Promise((resolve) => {
        // Without this the browser refuses the drop, and the `drop` event never comes.
        window.addEventListener('dragover', (event) => event.preventDefault());
        window.addEventListener('drop', ({ dataTransfer }) =>
          resolve([...(dataTransfer?.files ?? [])].map(program.getPathForFile)),
        );
      }),
  );
  const devtools = await app.page.context().newCDPSession(app.page);
  const data = { items: [], files: [file, userDataFolder], dragOperationsMask: 1 };
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
    await devtools.send('Input.dispatchDragEvent', { type, x: 50, y: 50, data });
  }
  expect(await paths).toEqual([file, userDataFolder]);
});

test('dialogs are answered in their own window, or by what a test has prepared', async () => {
  const ask = `electron.dialog.showOpenDialog({ title: 'Folder', properties: ['openDirectory'] })`;
  app.answerDialog({ filePaths: ['/prepared'] });
  expect(await app.run(ask)).toEqual({ canceled: false, filePaths: ['/prepared'] });

  // Not awaited yet, since it answers only once the dialog below is closed.
  const asked = app.run(ask);
  const dialog = await app.findPage(/^data:/);
  await dialog.getByLabel('Path').fill(userDataFolder);
  // Moves the caret behind the folder's path, so that the typed text extends it.
  await dialog.getByLabel('Path').press('End');
  await dialog.keyboard.type('/missing');
  // The path is missing and so not accepted as a folder: the dialog stays open and lists the
  // nearest folder that exists, the user data folder. Its entry `chromium` then fills the field
  // with a path that the next press can return.
  await dialog.getByRole('button', { name: 'Choose' }).click();
  await dialog.getByRole('button', { name: 'chromium' }).click();
  await dialog.getByRole('button', { name: 'Choose' }).click();
  expect(await asked).toEqual({ canceled: false, filePaths: [join(userDataFolder, 'chromium')] });
});

// Stands last, because it ends the program that the tests share.
test('windows have pages of their own; without the last one the program ends', async () => {
  const ids = 'electron.BrowserWindow.getAllWindows().map((window) => window.webContents.id)';
  const [first] = (await app.run(ids)) as number[];
  await app.run(
    `new electron.BrowserWindow({ width: 500, height: 400 }).loadURL('app://test/two')`,
  );
  const second = await app.findPage(/two/);
  // This window was made without a preload script, so its page has no `program`.
  expect(await second.evaluate(() => [innerWidth, typeof program])).toEqual([500, 'undefined']);
  expect(await app.run(ids)).toEqual([first, expect.any(Number)]);
  await second.close();
  await expect.poll(() => app.run(ids)).toEqual([first]);
  await app.page.close();
  expect(await app.exitCode).toBe(0);
});

function hang(): void {
  for (;;);
}
