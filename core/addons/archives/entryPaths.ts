const JUNK_NAMES = new Set([
  '__macosx',
  '.ds_store',
  // Macs keep a folder's picture in it.
  'icon\r',
  'thumbs.db',
  'desktop.ini',
  '.git',
]);

/** Whether the path is, or lies in, something that a system left there for itself. */
export const isJunkPath = (path: string) =>
  withSlashes(path)
    .split('/')
    .some((part) => part.startsWith('._') || JUNK_NAMES.has(part.toLowerCase()));

export const withSlashes = (path: string) => path.replaceAll('\\', '/');

/** Not for Windows: signs, dots and blanks at the end, and what it calls its devices. */
const FORBIDDEN_SIGN = /[<>:"|?*]|[^ -\u{10FFFF}]/gu;
const DEVICE_NAME = /^(con|prn|aux|nul|(com|lpt)\d) *(\.|$)/i;

/** The name that a file or folder can have on Windows: the same that 7-Zip gives it there. */
export const windowsName = (name: string) =>
  name
    .replace(FORBIDDEN_SIGN, '_')
    .replace(/[. ]+$/, (end) => '_'.repeat(end.length))
    .replace(DEVICE_NAME, '_$&');

/** The name that a file or folder of an add-on gets on this system. */
export const nameOnDisk = process.platform === 'win32' ? windowsName : (name: string) => name;

/**
 * Where a path of an archive lies on the disk, or null if it could lead out of the folder that it is
 * put in. Names of nothing but dots and spaces are refused: Windows reads some of them as the folder
 * above.
 */
export function safeRelativePath(path: string): string | null {
  const plain = withSlashes(path);
  if (/^(\/|[a-z]:)/i.test(plain) || plain.includes('\0')) return null;
  const parts = plain.split('/').filter((part) => part !== '' && part !== '.');
  const isSafe = parts.length > 0 && !parts.some((part) => /^[. ]+$/.test(part));
  return isSafe ? parts.map(nameOnDisk).join('/') : null;
}

/** Which entries of a source to take. */
export interface EntryChoice {
  /** A folder in the source, with a slash at its end: only what lies in it, by its path from there. */
  internalRoot?: string | null;
  /** Only these entries. */
  only?: readonly string[] | null;
}

/** Answers where an entry goes, relative to the folder that is unpacked into; null if it doesn't. */
export function createEntryFilter({ internalRoot, only }: EntryChoice) {
  const wanted = only && new Set(only.map(withSlashes));
  const root = withSlashes(internalRoot ?? '');
  return (entryPath: string): string | null => {
    const path = withSlashes(entryPath);
    if (isJunkPath(path) || (wanted && !wanted.has(path)) || !path.startsWith(root)) return null;
    return safeRelativePath(path.slice(root.length));
  };
}
