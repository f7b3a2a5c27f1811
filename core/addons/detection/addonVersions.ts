/*
 * Reads an add-on's version and its navdata cycle from small text files. The folder readers try
 * their places in order and stop at the first that gives an answer, while the parsers need only
 * text. A file that can't be read, is too large or holds nothing usable counts as absent.
 */
import { readFile, stat } from 'node:fs/promises';
import { join } from 'node:path';
import type { NavdataInfo } from '@common/addons/detectedAddon';
import { isPlainObject } from '@common/collections/isPlainObject';
import { parseJson } from '@common/text/parseJson';

/** In the order in which they are believed. */
export const VERSION_FILES = ['skunkcrafts_updater.cfg', 'version.txt'];
export const MAX_VERSION_FILE_BYTES = 65_536;
const MAX_VERSION_LENGTH = 32;

/** The version that one of these files tells, if it is one. */
export function readVersionText(fileName: string, text: string): string | null {
  const lines = text.split(/\r\n|\r|\n/);
  const isUpdaterFile = fileName.toLowerCase() === 'skunkcrafts_updater.cfg';
  // Takes the first version line with something after its bar: "Version | 1.2" gives " 1.2",
  // trimmed below. Other files count by their first line alone.
  const line = isUpdaterFile
    ? lines.map((entry) => /^\s*version\s*\|(.*)$/i.exec(entry)?.[1]).find((value) => value)
    : lines[0];
  const version = line?.trim() ?? '';
  // Null for longer text makes readFolderVersion go on to the next file.
  return version && version.length <= MAX_VERSION_LENGTH ? version : null;
}

export async function readFolderVersion(folder: string): Promise<string | null> {
  for (const name of VERSION_FILES) {
    const text = await readSmallText(join(folder, name));
    const version = text === null ? null : readVersionText(name, text);
    if (version) return version;
  }
  return null;
}

/** Null for text that is no JSON object. */
export function parseNavdataCycle(text: string): NavdataInfo | null {
  // JSON allows no byte order mark before the content.
  const content = parseJson(text.replace(/^\uFEFF/, ''));
  if (!isPlainObject(content)) return null;
  const { name, cycle, revision } = content;
  return {
    name: typeof name === 'string' ? name : '',
    cycle: asText(cycle) ?? '',
    revision: asText(revision),
  };
}

const asText = (value: unknown) => (value === undefined || value === null ? null : String(value));

export async function readFolderNavdata(folder: string): Promise<NavdataInfo | null> {
  // A cycle.json in the folder itself wins, but one that is no JSON object doesn't end the search.
  for (const place of [folder, join(folder, 'navdata')]) {
    const text = await readSmallText(join(place, 'cycle.json'));
    const info = text === null ? null : parseNavdataCycle(text);
    if (info) return info;
  }
  return null;
}

async function readSmallText(path: string): Promise<string | null> {
  try {
    // The size is checked first, so that a huge file is never loaded.
    const { size } = await stat(path);
    return size > MAX_VERSION_FILE_BYTES ? null : await readFile(path, 'utf8');
  } catch {
    // Most add-ons have no such file.
    return null;
  }
}
