import { join } from 'node:path';
import { readFolderIfPossible, readOwnContents } from './folderContents';

/** As deep as aircraft are looked for. */
const MAX_DEPTH = 3;
/** Parts of an aircraft, whatever they hold. */
export const PART_FOLDER =
  /^(airfoils|cockpit.*|fmod|liveries|objects|plugins|sounds|weapons|\..*)$/i;
const AIRCRAFT_FILE = /\.(acf|xfma)$/i;

/**
 * Other aircraft in an aircraft's folder, by their paths from there. Copies of its own file are none.
 */
export async function findInnerAircraft(folder: string): Promise<string[]> {
  const { files } = await readFolderIfPossible(folder);
  const ownNames = new Set(aircraftIn(files));
  const isOther = (name: string) => !ownNames.has(name);

  async function findWithin(below: string, depth: number): Promise<string[]> {
    const path = join(folder, below);
    const { folders } = await readOwnContents(path).catch(() => ({ folders: [] }));
    const found = await Promise.all(
      folders
        .filter((name) => !PART_FOLDER.test(name))
        .map(async (name) => {
          const inner = join(below, name);
          const names = aircraftIn((await readFolderIfPossible(join(folder, inner))).files);
          if (names.some(isOther)) return [inner];
          return depth < MAX_DEPTH ? findWithin(inner, depth + 1) : [];
        }),
    );
    return found.flat();
  }
  return findWithin('', 1);
}

export const aircraftIn = (files: readonly string[]) =>
  files
    .filter((name) => AIRCRAFT_FILE.test(name))
    .map((name) => name.replace(AIRCRAFT_FILE, '').toLowerCase());
