import { readFile, readlink, realpath, rm, symlink, writeFile } from 'node:fs/promises';
import { isAbsolute, join } from 'node:path';
import { isPathInside } from '@core/addons/addonFiles';
import { whenReleased } from '@core/files/whenReleased';
import type { Extraction } from './archiveEntries';
import { withSlashes } from './entryPaths';

/** Makes links of the files that hold what they lead to. Where a system allows none, the files stay. */
export async function makeLinks(folder: string, links: readonly string[]): Promise<void> {
  for (const link of links) {
    const path = join(folder, link);
    const text = await readFile(path, 'utf8').catch(() => null);
    if (!text) continue;
    await whenReleased(() => rm(path));
    await symlink(text, path).catch(() => writeFile(path, text));
  }
}

/** Takes away the unpacked links that lead out of the folder, or nowhere; they count as skipped. */
export async function removeStrayLinks(
  folder: string,
  links: readonly string[],
  { stats, extractedFiles }: Extraction,
): Promise<void> {
  if (links.length === 0) return;
  const root = await realpath(folder);
  const stray: string[] = [];
  for (const link of links) {
    const path = join(folder, link);
    const end = await realpath(path).catch(() => null);
    const text = await readlink(path).catch(() => '');
    if (!end || leadsOutOfFolder(link, text) || !isPathInside(root, end)) stray.push(link);
  }
  for (const link of stray) {
    await whenReleased(() => rm(join(folder, link), { force: true }));
    const index = extractedFiles.indexOf(link);
    if (index < 0) continue;
    extractedFiles.splice(index, 1);
    stats.totalFiles -= 1;
    stats.verifiedFiles -= 1;
    stats.skippedFiles += 1;
  }
}

/**
 * Judged by the link's own text: where the files lie now, a way out of the folder and back into it by
 * its name would still end inside.
 */
function leadsOutOfFolder(link: string, text: string): boolean {
  if (isAbsolute(text)) return true;
  const steps = withSlashes(text)
    .split('/')
    .filter((step) => step !== '' && step !== '.');
  const stepsUp = steps.lastIndexOf('..') + 1;
  const foldersAbove = link.split('/').length - 1;
  return stepsUp > foldersAbove || steps.slice(0, stepsUp).some((step) => step !== '..');
}
