/*
 * Unpacks the add-on into the staging folder, drops the folders of its variants, checks its
 * markers, and then lays the files of the chosen variant over the rest. The result is compared
 * with the list of expected files, and what is missing is extracted again a limited number of
 * times. Failed extraction, listing or markers end it with an error, whereas files still missing
 * after the repairs are handed to the caller in a successful result.
 */
import { mkdir, rmdir } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import type { SceneryVariant } from '@common/addons/detectedAddon';
import type { InstallTask } from '@common/addons/installTask';
import { removeFolder } from '@core/addons/addonFiles';
import type { AddonSource } from '@core/addons/archives/addonSource';
import type { ExtractRequest } from '@core/addons/archives/archiveEntries';
import type { Archives } from '@core/addons/archives/archives';
import { safeRelativePath } from '@core/addons/archives/entryPaths';
import { INSTALL_LIMITS } from '@core/addons/archives/installLimits';
import { markerTypeOf } from '@core/addons/detection/addonMarkers';
import { checkInstalledMarkers } from '@core/addons/detection/installedMarkers';
import { resultErr, resultOk } from '@core/addons/results';
import type { Logger } from '@core/logging/logger';
import { renameWithBackoff } from './moveFiles';
import { type ExpectedFile, findMisplaced, listExpectedFiles } from './verifyStaged';

interface StageRequest {
  task: InstallTask;
  source: AddonSource;
  /** The folder that becomes the add-on. */
  staged: string;
  /** For files on their way there. */
  workFolder: string;
  onFile: ExtractRequest['onProgress'];
}

/**
 * A successful result can still have misplaced files, so callers have to look at both lists.
 */
interface StagedFiles {
  expected: ExpectedFile[];
  /** Could not be had from the source, however often it was tried. */
  misplaced: ExpectedFile[];
}

/** Unpacks an add-on as it is to stand in its place, and makes sure that it is all there. */
export async function stageAddon(
  { archives, logger }: { archives: Archives; logger: Pick<Logger, 'addon'> },
  { task, source, staged, workFolder, onFile }: StageRequest,
): Promise<AddonResult<StagedFiles>> {
  const { displayName, archiveInternalRoot: internalRoot, password, wrapIn } = task;
  // With wrapIn "Tern" the files go to staged/Tern. Markers and expected files are still looked up
  // from staged.
  const targetDir = wrapIn ? join(staged, wrapIn) : staged;
  // Shared with the repairs below, which leave out onProgress so that files extracted again aren't
  // reported twice.
  const request = { targetDir, internalRoot, password };
  const extracted = await archives.extract(source, { ...request, onProgress: onFile });
  if (!extracted.ok) return extracted;

  // Before the marker check, so that a marker in a variant's folder can't stand in for one of the
  // add-on itself.
  await removeVariantFolders(task, targetDir);
  const problem = await checkInstalledMarkers(staged, task.addonType);
  if (problem && !isPartialUpdate(task)) {
    return resultErr({ code: 'VERIFY_MARKERS', path: task.targetPath, problem });
  }

  async function applyVariant(variant: SceneryVariant, files: readonly ExpectedFile[]) {
    // Unpacked without internalRoot, so files keep their full path in the archive:
    // "Options/Winter/a.dds" arrives under that path here and is then moved to its own place, such
    // as "a.dds", in staged.
    const unpacked = join(workFolder, 'variant');
    const only = files.map(({ entryPath }) => entryPath);
    const result = await archives.extract(source, { targetDir: unpacked, password, only });
    if (!result.ok) return result;
    const arrived = new Set(result.value.extractedFiles);
    for (const { entryPath, path } of files) {
      const [from, to] = [safeRelativePath(entryPath), safeRelativePath(path)];
      // A file that did not arrive is passed over, not treated as an error: the check of all
      // expected files comes later.
      if (!from || !to || !arrived.has(from)) continue;
      await mkdir(dirname(join(staged, to)), { recursive: true });
      await renameWithBackoff(join(unpacked, from), join(staged, to));
    }
    // A repair uses the same folder again and must not find files of an earlier attempt.
    await removeFolder(unpacked);
    logger.addon.info(`Applied variant ${variant.name} to ${displayName}: ${files.length} file(s)`);
    return result;
  }

  const variant = task.variants.find(({ root }) => root === task.variant) ?? null;
  const listed = await archives.list(source, password);
  if (!listed.ok) return listed;
  const expected = listExpectedFiles(task, listed.value, variant);
  if (variant) {
    const applied = await applyVariant(
      variant,
      expected.filter(({ isOfVariant }) => isOfVariant),
    );
    if (!applied.ok) return applied;
  }

  let misplaced = await findMisplaced(staged, expected);
  // Each attempt is followed by a new check: with a limit of 2, there are at most two repairs and
  // three checks.
  for (let attempt = 1; misplaced.length > 0 && attempt <= INSTALL_LIMITS.repairs; attempt += 1) {
    logger.addon.warn(
      `${misplaced.length} file(s) of ${displayName} not in place, re-extracting (attempt ${attempt})`,
    );
    // Whether it helped is seen from the files.
    const only = misplaced.flatMap((file) => (file.isOfVariant ? [] : file.entryPath));
    if (only.length > 0) await archives.extract(source, { ...request, only });
    // These need their own way, as they are unpacked elsewhere and renamed into place.
    const ofVariant = misplaced.filter(({ isOfVariant }) => isOfVariant);
    if (variant && ofVariant.length > 0) await applyVariant(variant, ofVariant);
    misplaced = await findMisplaced(staged, expected);
  }
  if (misplaced.length > 0) {
    logger.addon.warn(
      `Verification failed for ${displayName}: ${misplaced.length} of ${expected.length} files`,
    );
  }
  return resultOk({ expected, misplaced });
}

/** Updates that only bring what has changed are known by the name of their folder, not by a marker. */
const isPartialUpdate = ({ installMode, markerPath, addonType }: InstallTask): boolean =>
  installMode === 'overwrite' && markerTypeOf(markerPath) !== addonType;

/** They are never installed as folders: the files of a chosen one take the place of others. */
async function removeVariantFolders(task: InstallTask, folder: string): Promise<void> {
  // Variant roots count from the top of the archive, but the folder holds only what was below the
  // internal root. With "Pack/" as root, "Pack/Options/Winter" becomes "Options/Winter"; a variant
  // outside it is skipped.
  const root = task.archiveInternalRoot ?? '';
  for (const variant of task.variants) {
    const path = variant.root.startsWith(root)
      ? safeRelativePath(variant.root.slice(root.length))
      : null;
    // An empty path would mean the unpacked folder itself, and all of it would be removed.
    if (!path) continue;
    await removeFolder(join(folder, path));
    // "Options" alone would be left of "Options/Winter".
    for (let above = dirname(path); above !== '.'; above = dirname(above)) {
      // rmdir refuses a folder that still holds something, so other files are never lost here.
      // Once one stays, those above it aren't empty either.
      const isEmpty = await rmdir(join(folder, above)).then(
        () => true,
        () => false,
      );
      if (!isEmpty) break;
    }
  }
}
