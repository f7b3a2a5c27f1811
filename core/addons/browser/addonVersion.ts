import { open } from 'node:fs/promises';
import { join } from 'node:path';
import type { VersionedAddon } from '@common/addons/installedAddons';
import { readOwnContents } from './folderContents';

type VersionInfo = Pick<VersionedAddon, 'version' | 'updateUrl' | 'cfgDisabled'>;

/** What the add-on's own updater keeps, here and on its server. */
export const UPDATER_FILE = 'skunkcrafts_updater.cfg';
const VERSION_FILE = /version|^7[56]7\.ini$/i;
/** Version files are short. Whatever else has such a name is not read to its end. */
const MAX_BYTES = 64 * 1024;
const MAX_TEXT_LENGTH = 50;

const NO_VERSION: VersionInfo = { version: null, updateUrl: null, cfgDisabled: false };

/** The version that an add-on's files tell of. */
export async function findAddonVersion(folder: string): Promise<VersionInfo> {
  const files = await readOwnContents(folder).then(
    (contents) => contents.files,
    (): string[] => [],
  );
  if (files.includes(UPDATER_FILE)) {
    const info = parseUpdaterFile((await readStart(join(folder, UPDATER_FILE))) ?? '');
    if (info.version) return info;
  }
  for (const name of files.filter((each) => VERSION_FILE.test(each))) {
    const text = await readStart(join(folder, name));
    const version = text && parseVersionText(text);
    if (version) return { ...NO_VERSION, version };
  }
  return NO_VERSION;
}

/** Lines such as "version|2.1". */
function parseUpdaterFile(text: string): VersionInfo {
  const values = new Map<string, string>();
  for (const line of text.split('\n')) {
    const [, name, value] = /^(version|module|disabled)\|(.*)$/.exec(line.trim()) ?? [];
    if (name && value !== undefined) values.set(name, value.trim());
  }
  return {
    version: values.get('version') || null,
    updateUrl: values.get('module') || null,
    cfgDisabled: values.get('disabled')?.toLowerCase() === 'true',
  };
}

/** A version with dots, else one of digits alone (12034 is 12.3.4), else a short first line. */
export function parseVersionText(text: string): string | null {
  const [dotted] = /\d+\.\d\S*/.exec(text) ?? [];
  if (dotted) return dotted;
  const firstLine = text.trim().split('\n', 1)[0]?.trim() ?? '';
  const digits = firstLine.replace(/\D/g, '');
  if (digits.length >= 4) return (digits.match(/\d{1,2}/g) ?? []).map(Number).join('.');
  return firstLine.length < MAX_TEXT_LENGTH ? firstLine || null : null;
}

async function readStart(path: string): Promise<string | null> {
  try {
    const file = await open(path);
    try {
      const { buffer, bytesRead } = await file.read(Buffer.alloc(MAX_BYTES));
      return buffer.toString('utf8', 0, bytesRead);
    } finally {
      await file.close();
    }
  } catch {
    // The next file may tell more.
    return null;
  }
}
