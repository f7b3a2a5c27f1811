import { readdirSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { libraryNameOf } from './libraryReferences';
import { readLibraryReferences } from './readTile';

/** Whether the tiles' own pack has a resource. */
type HasOwnFile = (resource: string) => boolean;

interface TilesAndLibraries {
  dsfPaths: readonly string[];
  hasOwnFile: HasOwnFile;
  /** What the installed libraries offer, in lower case. */
  index: ReadonlySet<string>;
  /** What the tiles' own pack offers as a library, in lower case. */
  ownExports?: readonly string[];
}

/** The libraries that scenery tiles use and nobody offers. */
export async function findMissingLibraries({
  dsfPaths,
  hasOwnFile,
  index,
  ownExports = [],
}: TilesAndLibraries): Promise<string[]> {
  const own = new Set(ownExports);
  const wanted = await findWantedResources(dsfPaths, hasOwnFile);
  return missingLibrariesOf(
    wanted.filter((resource) => !own.has(resource.toLowerCase())),
    index,
  );
}

/** What scenery tiles need that their own pack does not have. */
export async function findWantedResources(
  dsfPaths: readonly string[],
  hasOwnFile: HasOwnFile,
): Promise<string[]> {
  const resources = new Set<string>();
  for (const path of dsfPaths) {
    for (const resource of await readLibraryReferences(path)) resources.add(resource);
  }
  return [...resources].filter((resource) => !hasOwnFile(resource));
}

/** The names of the libraries that don't offer what is wanted, in the order of the alphabet. */
export function missingLibrariesOf(
  wanted: readonly string[],
  index: ReadonlySet<string>,
): string[] {
  const names = wanted.map((resource) =>
    index.has(resource.toLowerCase()) ? null : libraryNameOf(resource),
  );
  return [...new Set(names.filter((name) => name !== null))].sort((a, b) => a.localeCompare(b));
}

/** Tells for an installed pack whether it has a resource itself. X-Plane doesn't mind its case. */
export function packFileExists(folder: string): (resource: string) => boolean {
  // A tile names hundreds of files of a few folders.
  const listed = new Map<string, ReadonlySet<string>>();
  return (resource) => {
    const path = join(folder, ...resource.split('/'));
    const parent = dirname(path);
    const names = listed.get(parent) ?? listNames(parent);
    listed.set(parent, names);
    return names.has(basename(path).toLowerCase());
  };
}

function listNames(folder: string): ReadonlySet<string> {
  try {
    return new Set(readdirSync(folder).map((name) => name.toLowerCase()));
  } catch {
    // What is no folder has no files.
    return new Set();
  }
}
