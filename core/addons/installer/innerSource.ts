/*
 * Takes one archive out of another into a temporary folder, opens it there and hands it to a
 * callback. Opening depends on what the extraction reports, and the callback runs inside the call
 * to `inTemporary`, so the inner source must not be kept beyond it. A failed extraction, a missing
 * entry and an inner file that won't open come back as results, without the callback having run.
 */
import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { type AddonSource, openAddonSource } from '@core/addons/archives/addonSource';
import type { Archives } from '@core/addons/archives/archives';
import { resultErr } from '@core/addons/results';
import type { WorkJournal } from '@core/addons/workJournal';

export interface SourceDeps {
  /** Large archives may find no room in the system's folder for temporary files. */
  xplanePath: string;
  archives: Archives;
  journal: Pick<WorkJournal, 'inTemporary'>;
}

interface InnerArchive {
  purpose: 'nested' | 'chain';
  source: AddonSource;
  entryPath: string;
  password: string | null;
}

/** Opens an archive that lies in another, for as long as `use` takes. */
export function withInnerSource<Value>(
  { xplanePath, archives, journal }: SourceDeps,
  { purpose, source, entryPath, password }: InnerArchive,
  use: (inner: AddonSource) => Promise<AddonResult<Value>>,
): Promise<AddonResult<Value>> {
  const unpack = async (targetDir: string): Promise<AddonResult<Value>> => {
    const extracted = await archives.extract(source, { targetDir, password, only: [entryPath] });
    if (!extracted.ok) return extracted;
    // Only one entry was asked for, so the first name is the one wanted.
    const [file] = extracted.value.extractedFiles;
    if (!file) {
      const reason = `${entryPath} not found`;
      return resultErr({ code: 'EXTRACTION_FAILED', path: source.readPath, reason });
    }
    const inner = await openAddonSource(join(targetDir, file));
    return inner.ok ? use(inner.value) : inner;
  };
  return journal.inTemporary(purpose, unpack, xplanePath);
}
