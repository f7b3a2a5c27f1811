/*
 * Reads a few files of a freshly detected add-on to learn more about it: the navdata cycle, the
 * version of an aircraft or plugin, or the libraries that a scenery lacks. The add-on's type picks
 * one enricher, which answers with a changed copy, or with the same add-on when it learns nothing.
 * Failures end in the unchanged add-on and never stop the analysis. The index of installed
 * libraries is built once and shared by the sceneries that follow.
 */
import { join } from 'node:path';
import type { AddonWarning, DetectedAddon } from '@common/addons/detectedAddon';
import { errorText } from '@common/text/errors';
import { fileBaseName } from '@common/text/fileBaseName';
import type { AddonSource } from '@core/addons/archives/addonSource';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import {
  MAX_VERSION_FILE_BYTES,
  parseNavdataCycle,
  readVersionText,
  VERSION_FILES,
} from '@core/addons/detection/addonVersions';
import { isBelow, sizeBelow } from '@core/addons/detection/detectAddons';
import { buildLibraryIndex, parseLibraryExports } from '@core/addons/dsf/libraryExports';
import { findMissingLibraries } from '@core/addons/dsf/missingLibraries';
import type { Logger } from '@core/logging/logger';
import type { SourceDeps } from './innerSource';

/**
 * Looks anywhere in the name and ignores case, so a longer name that contains one of these is
 * known too.
 */
const KNOWN_NAVDATA_PROVIDERS = /X-Plane|GNS430|FlightFactor|UFMC/i;
/** A few tiles tell which libraries a scenery needs. */
const MAX_TILES = 3;
/**
 * Larger tiles are filtered out before the first three are taken, so they don't use up a place.
 */
const MAX_TILE_BYTES = 64 * 1024 ** 2;
const MAX_LIBRARY_BYTES = 16 * 1024 ** 2;

export interface EnrichDeps extends SourceDeps {
  logger: Pick<Logger, 'addon'>;
}

type Enrich = (
  addon: DetectedAddon,
  source: AddonSource,
  entries: readonly ArchiveEntry[],
) => Promise<DetectedAddon>;

/** Adds what an add-on's own files tell of it. Whatever can't be read is left out. */
export function createAddonEnricher({ archives, journal, xplanePath, logger }: EnrichDeps): Enrich {
  // Built on first need, since many analyses have no scenery with tiles.
  let libraryIndex: ReturnType<typeof buildLibraryIndex> | null = null;

  async function readText(
    source: AddonSource,
    path: string,
    password: string | null,
    limit?: number,
  ): Promise<string | null> {
    // A failed read gives null, while an empty file gives an empty string. Callers that must tell
    // the two apart compare with null.
    const content = await archives.readEntry(source, path, password, limit);
    return content.ok ? content.value.toString('utf8') : null;
  }

  const addNavdataInfo: Enrich = async (addon, source, entries) => {
    const text = await readText(source, addon.markerPath, addon.password);
    const navdataInfo = text === null ? null : parseNavdataCycle(text);
    if (!navdataInfo) return addon;
    const { name } = navdataInfo;
    // This provider's data lie in several folders beside the one with the cycle.
    const root = /GNS430/i.test(name)
      ? folderAbove(addon.archiveInternalRoot)
      : addon.archiveInternalRoot;
    const warning: AddonWarning = { code: 'UNKNOWN_NAVDATA_PROVIDER', params: { name } };
    // The root may have moved up a folder, so the size is measured again from the new root. An
    // empty name in the cycle file leaves the detected one in place.
    return {
      ...addon,
      navdataInfo,
      displayName: name || addon.displayName,
      archiveInternalRoot: root,
      estimatedSize: sizeBelow(entries, root),
      warnings: KNOWN_NAVDATA_PROVIDERS.test(name) ? addon.warnings : [...addon.warnings, warning],
    };
  };

  const addVersionInfo: Enrich = async (addon, source, entries) => {
    // The file nearest the top wins, because deeper ones can belong to something bundled with the
    // add-on. At equal depth the order of VERSION_FILES decides: a file at "A/" comes before one
    // at "A/b/", whatever their names.
    const [file] = entries
      .map(({ path, isDirectory, uncompressedSize }) => ({
        path,
        name: fileBaseName(path).toLowerCase(),
        isReadable: !isDirectory && uncompressedSize <= MAX_VERSION_FILE_BYTES,
      }))
      .filter(
        ({ path, name, isReadable }) =>
          isReadable && VERSION_FILES.includes(name) && isBelow(path, addon.archiveInternalRoot),
      )
      .sort(
        (a, b) =>
          a.path.split('/').length - b.path.split('/').length ||
          VERSION_FILES.indexOf(a.name) - VERSION_FILES.indexOf(b.name),
      );
    // Only the winner is read. If it holds no version, the other candidates are not tried.
    const text = file ? await readText(source, file.path, addon.password) : null;
    const version = file && text !== null ? readVersionText(file.name, text) : null;
    return file && version ? { ...addon, versionInfo: { version, source: file.name } } : addon;
  };

  const addMissingLibraries: Enrich = async (addon, source, entries) => {
    const { archiveInternalRoot, password } = addon;
    // A null root means the top of the source. As an empty string it matches each path and can be
    // put in front of file names.
    const root = archiveInternalRoot ?? '';
    const tiles = entries
      .filter(
        ({ path, isDirectory, uncompressedSize }) =>
          !isDirectory &&
          path.startsWith(root) &&
          /\.dsf$/i.test(path) &&
          uncompressedSize <= MAX_TILE_BYTES,
      )
      .slice(0, MAX_TILES)
      .map(({ path }) => path);
    if (tiles.length === 0) return addon;

    // The tiles have to be on disk, as the search for libraries takes file paths.
    const libraries = await journal.inTemporary('tiles', async (targetDir) => {
      const extracted = await archives.extract(source, { targetDir, password, only: tiles });
      // An empty list here has the same effect as no missing library: the add-on gets no warning.
      if (!extracted.ok) return [];
      // Lookups ignore case, but reading needs the path as the archive spells it. So
      // "A/Library.txt" is stored under "a/library.txt" and keeps its own spelling as the value.
      const ownPaths = new Map(entries.map(({ path }) => [path.toLowerCase(), path]));
      const ownLibrary = ownPaths.get(`${root}library.txt`.toLowerCase());
      const ownText =
        ownLibrary && (await readText(source, ownLibrary, password, MAX_LIBRARY_BYTES));
      libraryIndex ??= buildLibraryIndex(xplanePath);
      return findMissingLibraries({
        dsfPaths: extracted.value.extractedFiles.map((file) => join(targetDir, file)),
        // Resources are named relative to the scenery, so the root goes in front before the
        // lookup.
        hasOwnFile: (resource) => ownPaths.has((root + resource).toLowerCase()),
        index: await libraryIndex,
        ownExports: ownText ? parseLibraryExports(ownText) : [],
      });
    });
    if (libraries.length === 0) return addon;
    const params = { libraries: libraries.join(', '), count: libraries.length };
    return { ...addon, warnings: [...addon.warnings, { code: 'MISSING_LIBRARIES', params }] };
  };

  // Types without an entry, such as liveries and Lua scripts, come back unchanged.
  const ENRICHERS: Partial<Record<DetectedAddon['addonType'], Enrich>> = {
    Navdata: addNavdataInfo,
    Aircraft: addVersionInfo,
    Plugin: addVersionInfo,
    Scenery: addMissingLibraries,
  };

  return async (addon, source, entries) => {
    // The await has to stay inside the try: a promise returned without it would reject past the
    // catch and fail the whole analysis.
    try {
      return (await ENRICHERS[addon.addonType]?.(addon, source, entries)) ?? addon;
    } catch (error) {
      // An add-on can be installed without it.
      logger.addon.debug(`A look into ${addon.displayName} was skipped: ${errorText(error)}`);
      return addon;
    }
  };
}

/**
 * Drops the last folder of a root that ends in a slash: "a/b/" becomes "a/". For "b/" nothing
 * remains, and the empty string turns into null, the top of the source.
 */
const folderAbove = (root: string | null) => root?.replace(/[^/]+\/$/, '') || null;
