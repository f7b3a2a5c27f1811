import { readFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { errorText } from '@common/text/errors';

/** Where a Windows shortcut leads, or why it leads nowhere. */
export type ShortcutResolution =
  | { ok: true; targetPath: string }
  | { ok: false; reason: 'not-lnk' | 'no-target' }
  | { ok: false; reason: 'io-error' | 'parse-error'; error: string };

export async function resolveShortcut(path: string): Promise<ShortcutResolution> {
  if (!isShortcut(path)) return { ok: false, reason: 'not-lnk' };
  try {
    return resolveLink(await readFile(path));
  } catch (error) {
    return { ok: false, reason: 'io-error', error: errorText(error) };
  }
}

export function resolveShortcutSync(path: string): ShortcutResolution {
  if (!isShortcut(path)) return { ok: false, reason: 'not-lnk' };
  try {
    return resolveLink(readFileSync(path));
  } catch (error) {
    return { ok: false, reason: 'io-error', error: errorText(error) };
  }
}

export const isShortcut = (path: string) => /\.lnk$/i.test(path);

function resolveLink(link: Buffer): ShortcutResolution {
  try {
    const targetPath = readLinkTarget(link);
    return targetPath ? { ok: true, targetPath } : { ok: false, reason: 'no-target' };
  } catch (error) {
    return { ok: false, reason: 'parse-error', error: errorText(error) };
  }
}

// The shell-link format (MS-SHLLINK): a header, a list of item ids, then the LinkInfo structure.
const HEADER_SIZE = 0x4c;
const FLAGS_AT = 0x14;
const HAS_ID_LIST = 1;
const HAS_LINK_INFO = 2;
const HAS_LOCAL_PATH = 1;
/** From this header size on, LinkInfo holds its texts in Unicode as well. */
const UNICODE_HEADER_SIZE = 0x24;

function readLinkTarget(link: Buffer): string | null {
  if (link.readUInt32LE(0) !== HEADER_SIZE) throw new Error('Not a shell link');
  const flags = link.readUInt32LE(FLAGS_AT);
  if (!(flags & HAS_LINK_INFO)) return null;
  const idListSize = flags & HAS_ID_LIST ? 2 + link.readUInt16LE(HEADER_SIZE) : 0;
  const info = link.subarray(HEADER_SIZE + idListSize);
  if (!(info.readUInt32LE(8) & HAS_LOCAL_PATH)) return null;

  const hasUnicode = info.readUInt32LE(4) >= UNICODE_HEADER_SIZE;
  const text = (ansiAt: number, unicodeAt: number) =>
    hasUnicode
      ? textAt(info, info.readUInt32LE(unicodeAt), 'utf16le')
      : textAt(info, info.readUInt32LE(ansiAt), 'latin1');
  return text(16, 28) + text(24, 32);
}

/** The text that begins at the offset and ends with a zero; an offset of zero stands for no text. */
function textAt(info: Buffer, offset: number, encoding: 'utf16le' | 'latin1'): string {
  if (offset === 0) return '';
  if (offset >= info.length) throw new Error('Text outside the shell link');
  return info.toString(encoding, offset).split('\0', 1)[0] ?? '';
}
