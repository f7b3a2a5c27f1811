import type { DsfDefinitions } from './dsfDefinitions';

/** Folders that packs have of their own. No library is called so. */
const LOCAL_RESOURCE_FOLDERS = new Set([
  'objects',
  'facades',
  'vegetation',
  'roads',
  'textures',
  'terrain',
  'forests',
  'lines',
  'beaches',
  'orthophotos',
  'earth nav data',
  'plugins',
  'documentation',
  'doc',
  'docs',
]);
/** X-Plane's own library. */
const BUILT_IN_LIBRARY = 'lib';

/** What a tile takes from libraries, unless its own pack has it. */
export const libraryReferencesIn = ({ objects, polygons, networks, terrain }: DsfDefinitions) =>
  [objects, polygons, networks, terrain].flat().filter((resource) => libraryNameOf(resource));

/** Null for what can only be the pack's own, or X-Plane's. */
export function libraryNameOf(resource: string): string | null {
  const start = resource.startsWith('/') ? 1 : 0;
  const slash = resource.indexOf('/', start);
  if (slash < 0 || slash === resource.length - 1) return null;
  const library = resource.slice(start, slash);
  const name = library.toLowerCase();
  if (name === BUILT_IN_LIBRARY || LOCAL_RESOURCE_FOLDERS.has(name)) return null;
  return library.startsWith('::') || resource.includes('..') ? null : library || null;
}
