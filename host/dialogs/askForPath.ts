/*
 * Asks for a path in a dialog and holds it open until the path is of the wanted kind or the pilot
 * cancels. `kindOf` judges the path on disk at the moment of the press.
 */
import { statSync } from 'node:fs';
import { homedir } from 'node:os';
import { dirname, extname } from 'node:path';
import type { FileFilter, Rectangle } from 'electron';
import { openDialog } from './dialogWindow';

interface PathOptions {
  title?: string;
  defaultPath?: string;
  filters?: FileFilter[];
  over?: Rectangle;
}

const ACCEPT_LABELS = { folder: 'Choose', file: 'Open', 'new file': 'Save' };
const ACCEPT = 1;

/** Answers the path that the pilot chose, or an empty text. */
export async function askForPath(
  { title = '', defaultPath = homedir(), filters = [], over }: PathOptions,
  wanted: keyof typeof ACCEPT_LABELS,
): Promise<string> {
  const extensions = filters.flatMap((filter) => filter.extensions);
  // Without filters every file is listed. With them, `Pack.ZIP` is compared as `zip`, so a filter
  // for `zip` shows it.
  const isShown = (name: string) =>
    wanted !== 'folder' &&
    (extensions.length === 0 ||
      extensions.includes('*') ||
      extensions.includes(extname(name).slice(1).toLowerCase()));

  // Saving may replace a file.
  const accepted: (string | null)[] = wanted === 'new file' ? ['file', wanted] : [wanted];

  const { button, path } = await openDialog({
    over,
    title,
    text: '',
    buttons: ['Cancel', ACCEPT_LABELS[wanted]],
    defaultButton: ACCEPT,
    cancelButton: 0,
    path: defaultPath,
    showsFile: isShown,
    accepts: (chosen) => accepted.includes(kindOf(chosen)),
  });
  return button === ACCEPT ? path : '';
}

/**
 * A missing path is a `new file` if its parent exists. Otherwise the answer is null, which no
 * wanted kind accepts, so the dialog stays open.
 */
function kindOf(path: string): keyof typeof ACCEPT_LABELS | null {
  const found = statSync(path, { throwIfNoEntry: false });
  if (found) return found.isDirectory() ? 'folder' : 'file';
  return statSync(dirname(path), { throwIfNoEntry: false }) ? 'new file' : null;
}
