/*
 * Turns chosen paths into a list of detected add-ons. Each path is opened, listed, checked for
 * plausible sizes and for its password, and only then searched for add-ons, which are enriched one
 * by one. When a level yields none, the archives inside it are searched the same way, by recursion
 * between analyzeSource and analyzeNested. An analysis record carries the chosen path, the
 * password and the chain of inner archives down through the levels. Errors that carry a path are
 * rewritten to name the chosen file.
 */
import type { AddonResult } from '@common/addons/addonResult';
import type { AddonType, ArchiveFormat, DetectedAddon } from '@common/addons/detectedAddon';
import { isFirstVolumeOrArchive } from '@common/addons/volumeNames';
import { fileBaseName } from '@common/text/fileBaseName';
import { type AddonSource, openAddonSource } from '@core/addons/archives/addonSource';
import type { ArchiveEntry } from '@core/addons/archives/archiveEntries';
import { isJunkPath, safeRelativePath } from '@core/addons/archives/entryPaths';
import { INSTALL_LIMITS } from '@core/addons/archives/installLimits';
import { detectAddons, isBelow } from '@core/addons/detection/detectAddons';
import { findInstalledNamesakes, findWholeName } from '@core/addons/detection/installedNamesakes';
import { resultErr, resultOk } from '@core/addons/results';
import type { Logger } from '@core/logging/logger';
import { createAddonEnricher, type EnrichDeps } from './enrichAddon';
import { withInnerSource } from './innerSource';

/**
 * Needs the security log as well, for archives with an implausible compression ratio.
 */
interface AnalysisDeps extends EnrichDeps {
  logger: Pick<Logger, 'addon' | 'security'>;
}

/**
 * The state of one level of the search. A nested level copies it and replaces only the source and
 * the chain, so the path, format, password and others stay those of the chosen file.
 */
interface Analysis {
  /** What the pilot chose, and its format; the source can be an archive within it. */
  sourcePath: string;
  sourceFormat: ArchiveFormat;
  source: AddonSource;
  password: string | null;
  /** The archives within archives that lead to the source. */
  chain: { entryPath: string }[];
  /** Add-ons that came with it, and can have parts in it. */
  others: readonly DetectedAddon[];
}

/** Kinds that come in several archives. */
const LARGE: AddonType[] = ['Aircraft', 'Scenery', 'SceneryLibrary'];

/** Finds the add-ons in what the pilot has chosen. One source that can't be read fails all of it. */
export function createSourceAnalyzer(deps: AnalysisDeps) {
  const { archives, logger } = deps;
  const enrichAddon = createAddonEnricher(deps);

  async function analyzeSource(analysis: Analysis): Promise<AddonResult<DetectedAddon[]>> {
    const { sourcePath, sourceFormat, source, password, chain, others } = analysis;
    const listed = await archives.list(source, password);
    if (!listed.ok) return withChosenPath(listed, sourcePath);
    // The ratio and size limits are for packed data; a folder is already unpacked on disk.
    const refusal = source.format === 'folder' ? null : guardArchiveSize(listed.value, sourcePath);
    if (refusal) return refusal;
    // This comes before detection, because enriching an add-on reads its files and needs a
    // password that works.
    const locked = await checkPassword(analysis, listed.value);
    if (!locked.ok) return withChosenPath(locked, sourcePath);

    // Whatever would lead out of the add-on's folder is never unpacked, so nothing may depend on it.
    const safe = listed.value.filter(({ path }) => safeRelativePath(path) !== null);
    // Links are set aside only for folders. They leave the entries, so that detection and sizes
    // don't count them, but are remembered for the warning below.
    const deadLinks = source.format === 'folder' ? safe.filter(({ isLink }) => isLink) : [];
    const entries = safe.filter((entry) => !deadLinks.includes(entry));
    const addons: DetectedAddon[] = [];
    const name = findWholeName(sourcePath, entries, others) ?? sourcePath;
    const installed = await findInstalledNamesakes(name, entries, others, deps.xplanePath);
    for (const found of detectAddons(name, source.format, entries, installed)) {
      // These fields come after the spread, so they replace whatever detection put there. The
      // source path stays the chosen file even for an add-on from a nested archive; the chain
      // tells how to reach it.
      const addon = { ...found, sourcePath, sourceFormat, extractionChain: chain, password };
      // The limit itself still passes without a warning. The size is shown in units of 1024³
      // bytes: 5,905,580,032 bytes become "5.5".
      if (addon.estimatedSize > INSTALL_LIMITS.largeAddonBytes) {
        const gb = (addon.estimatedSize / 1024 ** 3).toFixed(1);
        addon.warnings = [...addon.warnings, { code: 'LARGE_ADDON', params: { gb } }];
      }
      // A source can hold several add-ons, so each is told only of the links below its own root.
      const leftOut = deadLinks.filter(({ path }) => isBelow(path, addon.archiveInternalRoot));
      if (leftOut.length > 0) {
        const names = leftOut.map(({ path }) => path).join(', ');
        addon.warnings = [...addon.warnings, { code: 'LINKS_LEFT_OUT', params: { names } }];
      }
      // The warnings above must be in place by now, since the enrichers append to the list that
      // they receive.
      addons.push(await enrichAddon(addon, source, entries));
    }
    // The chain's length is the depth, 0 for the chosen file. With a limit of 2, an archive within
    // an archive of the chosen file is still searched, but the archives that it holds are not. At
    // the limit, an empty list is the answer, not an error.
    const isDone = addons.length > 0 || chain.length >= INSTALL_LIMITS.maxNestedDepth;
    return isDone ? resultOk(addons) : analyzeNested(analysis, entries);
  }

  /** Null when the sizes are plausible. */
  function guardArchiveSize(entries: readonly ArchiveEntry[], sourcePath: string) {
    const { maxCompressionRatio, maxUnpackedBytes } = INSTALL_LIMITS;
    const packed = entries.reduce((sum, { compressedSize }) => sum + compressedSize, 0);
    const size = entries.reduce((sum, { uncompressedSize }) => sum + uncompressedSize, 0);
    // With 10 MB packed and 500 MB unpacked the ratio is 50. When no packed sizes are known the
    // ratio counts as 0, which avoids a division by zero and leaves the size limit below to
    // decide.
    const ratio = packed > 0 ? size / packed : 0;
    if (ratio > maxCompressionRatio) {
      logger.security.warn(`Suspicious compression ratio: ${ratio.toFixed(0)}x in: ${sourcePath}`);
      return resultErr({ code: 'SUSPICIOUS_RATIO', ratio, limit: maxCompressionRatio });
    }
    if (size <= maxUnpackedBytes) return null;
    return resultErr({ code: 'SIZE_EXCEEDED', size, limit: maxUnpackedBytes });
  }

  /** Tries the password on the smallest locked file, if there is any. */
  async function checkPassword(
    { source, sourcePath, password }: Analysis,
    entries: readonly ArchiveEntry[],
  ): Promise<AddonResult> {
    // The smallest file makes the cheapest probe. Sorting is done on the filtered copy, so the
    // caller's list keeps its order.
    const [smallest] = entries
      // What is never unpacked proves no password.
      .filter(
        ({ encrypted, isDirectory, path }) =>
          encrypted && !isDirectory && !isJunkPath(path) && safeRelativePath(path) !== null,
      )
      .sort((a, b) => a.uncompressedSize - b.uncompressedSize);
    // Without a locked file a password isn't needed, and one that was given is not tested.
    if (!smallest) return resultOk();
    if (!password) return resultErr({ code: 'PASSWORD_REQUIRED', path: sourcePath });
    const probe = await archives.probeEncryptedEntry(source, smallest.path, password);
    // Here a password was given, so a demand for one means that it was wrong. Other failures of
    // the probe are passed on as they are.
    const isRefused = !probe.ok && probe.error.code === 'PASSWORD_REQUIRED';
    return isRefused ? resultErr({ code: 'INVALID_PASSWORD', path: sourcePath }) : probe;
  }

  /** Looks into the archives that an archive holds. Those that can't be read are passed over. */
  async function analyzeNested(
    analysis: Analysis,
    entries: readonly ArchiveEntry[],
  ): Promise<AddonResult<DetectedAddon[]>> {
    const { source, sourcePath, password, chain } = analysis;
    // Taken in the order of the listing; those past the limit are not opened.
    const candidates = entries
      .filter(
        ({ path, isDirectory }) =>
          !isDirectory && !isJunkPath(path) && isFirstVolumeOrArchive(path),
      )
      .slice(0, INSTALL_LIMITS.maxNestedArchives);
    const found: DetectedAddon[] = [];
    for (const { path: entryPath } of candidates) {
      const inner = { purpose: 'nested', source, entryPath, password } as const;
      // The chain is copied, not extended in place, so that sibling archives don't see each
      // other's steps. For b.zip within a.zip it is a.zip, then b.zip.
      const result = await withInnerSource(deps, inner, (innerSource) =>
        analyzeSource({ ...analysis, source: innerSource, chain: [...chain, { entryPath }] }),
      );
      // Each level adds its own warning on the way out: an add-on in b.zip within a.zip is warned
      // of b.zip first, then of a.zip.
      if (result.ok) {
        const warning = {
          code: 'NESTED_ARCHIVE',
          params: { name: fileBaseName(entryPath) },
        } as const;
        found.push(
          ...result.value.map((addon) => ({ ...addon, warnings: [...addon.warnings, warning] })),
        );
        continue;
      }
      const { code } = result.error;
      // A password problem ends the search instead of being skipped, so that the pilot can be
      // asked. What was found in earlier archives is dropped, and the next analysis starts afresh.
      if (code === 'PASSWORD_REQUIRED' || code === 'INVALID_PASSWORD') {
        return withChosenPath(result, sourcePath);
      }
      logger.addon.info(`Nested archive ${entryPath} skipped: ${code}`);
    }
    return resultOk(found);
  }

  return async (
    paths: readonly string[],
    passwords: Record<string, string> = {},
    others: readonly DetectedAddon[] = [],
  ): Promise<AddonResult<DetectedAddon[]>> => {
    const addons: DetectedAddon[] = [];
    // Only the kinds that come in several archives can be the whole to which something found here
    // belongs.
    const wholes = others.filter(({ addonType }) => LARGE.includes(addonType));
    for (const sourcePath of paths) {
      const opened = await openAddonSource(sourcePath);
      if (!opened.ok) return opened;
      const source = opened.value;
      // Only the record's own keys count, so a path named like an inherited property finds
      // nothing. An empty password becomes null, the same as none.
      const password = (Object.hasOwn(passwords, sourcePath) && passwords[sourcePath]) || null;
      const sourceFormat = source.format;
      const analysis = { sourcePath, sourceFormat, source, password, chain: [], others: wholes };
      const found = await analyzeSource(analysis);
      if (!found.ok) return found;
      addons.push(...found.value);
    }
    return resultOk(addons);
  };
}

/** The pilot knows the file that he chose, not those within it. */
function withChosenPath<Value>(result: AddonResult<Value>, path: string): AddonResult<Value> {
  // Successes and errors without a path go through untouched. Otherwise the error is copied with
  // the new path, not changed in place.
  return result.ok || !('path' in result.error)
    ? result
    : { ok: false, error: { ...result.error, path } };
}
