import { basename } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { renameAll } from '@core/addons/addonFiles';
import { resultErr, resultOk } from '@core/addons/results';
import { exists } from '@core/files/pathChecks';

interface Endings {
  on: string;
  off: string;
}

/** X-Plane loads the first kind of file and passes over the second. */
export const SWITCHED_ENDINGS = {
  aircraft: { on: '.acf', off: '.xfma' },
  plugins: { on: '.xpl', off: '.xfmp' },
  scripts: { on: '.lua', off: '.xfml' },
} satisfies Record<string, Endings>;

const endsWith = (path: string, ending: string) => path.toLowerCase().endsWith(ending);
const withEnding = (path: string, { from, to }: { from: string; to: string }) =>
  path.slice(0, -from.length) + to;

/** What a file would be called if it were switched off; null for one that has no such name. */
export function switchedOffName(path: string): string | null {
  const endings = Object.values(SWITCHED_ENDINGS).find(({ on }) => endsWith(path, on));
  return endings ? withEnding(path, { from: endings.on, to: endings.off }) : null;
}

/**
 * Switches an add-on's files off, or on where all of them are off, by their endings. Answers whether
 * they are on from now on. No file takes the place of another.
 */
export async function switchFiles(
  path: string,
  files: readonly string[],
  { on, off }: Endings,
): Promise<AddonResult<boolean>> {
  const isOn = files.some((file) => endsWith(file, on));
  const [from, to] = isOn ? [on, off] : [off, on];
  const renames = files
    .filter((file) => endsWith(file, from))
    .map((file) => [file, withEnding(file, { from, to })] as const);
  if (renames.length === 0) return resultErr({ code: 'NOT_FOUND', path });

  const names = new Set<string>();
  for (const [, name] of renames) {
    if (names.has(name) || (await exists(name))) {
      const reason = `${basename(name)} is there too`;
      return resultErr({ code: 'TOGGLE_FAILED', path, reason });
    }
    names.add(name);
  }
  await renameAll(renames);
  return resultOk(!isOn);
}
