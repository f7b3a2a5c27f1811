import { readdirSync, statSync } from 'node:fs';
import { dirname, join, resolve } from 'node:path';
import type { Rectangle } from 'electron';
import { ignoreGone } from '../chromium/devtools';
import { runningHost } from '../runningHost';
import { centred } from '../screen';
import { type DialogContent, type DialogMessage, type Folder, showDialog } from './dialogPage';

export interface Pressed {
  button: number;
  path: string;
}

interface DialogOptions extends DialogContent {
  /** The window that the dialog belongs to, where there is one. */
  over?: Rectangle;
  /** Which files the list offers, next to folders. */
  showsFile?(name: string): boolean;
  /** Whether the dialog can close with this path; if not, it shows what is there. */
  accepts?(path: string): boolean;
}

const SIZE = { width: 640, height: 480 };

/** Shows a dialog in a window of its own, since a page that has crashed could not draw it. */
export async function openDialog(options: DialogOptions): Promise<Pressed> {
  const { chromium, isHeadless } = runningHost();
  const { session, targetId } = await chromium.openPage();
  const { windowId } = await session.send('Browser.getWindowForTarget');
  const { x: left, y: top } = centred(SIZE, options.over);
  await session.send('Browser.setWindowBounds', { windowId, bounds: { left, top, ...SIZE } });
  const closed = Promise.withResolvers<Pressed>();
  const run = (expression: string) =>
    session.send('Runtime.evaluate', { expression }).catch(ignoreGone);
  const showFolder = (path: string) =>
    run(`showFolder(${JSON.stringify(readFolder(path, options.showsFile))})`);

  session.on('Target.targetDestroyed', () =>
    closed.resolve({ button: options.cancelButton, path: '' }),
  );
  session.on('Runtime.bindingCalled', ({ payload }) => {
    const message: DialogMessage = JSON.parse(payload);
    const isAnswer =
      message.type === 'pressed' &&
      (message.button === options.cancelButton || (options.accepts?.(message.path) ?? true));
    if (isAnswer) closed.resolve(message);
    else void showFolder(message.path);
  });
  await session.send('Runtime.enable');
  await session.send('Runtime.addBinding', { name: 'callProgram' });
  await run(`showFolder = (${showDialog})(${JSON.stringify(options)}, callProgram)`);
  if (options.path !== undefined) await showFolder(options.path);
  if (isHeadless) console.log(`A dialog waits for an answer: ${options.title}`);

  const pressed = await closed.promise;
  await chromium.browser.send('Target.closeTarget', { targetId }).catch(ignoreGone);
  return pressed;
}

/** X-Plane can lie below a folder such as `.local`, so they are offered too, after all others. */
const isHidden = (name: string) => name.startsWith('.');

/** What the list shows for a path: the nearest folder that there is. */
function readFolder(path: string, showsFile: DialogOptions['showsFile']): Folder {
  let folder = resolve(path);
  while (!statSync(folder, { throwIfNoEntry: false })?.isDirectory()) folder = dirname(folder);
  const entries = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isDirectory() || showsFile?.(entry.name))
    .map(({ name }) => ({ name, path: join(folder, name) }))
    .sort((one, other) => Number(isHidden(one.name)) - Number(isHidden(other.name)));
  return { path: resolve(path), parent: dirname(folder), entries };
}
