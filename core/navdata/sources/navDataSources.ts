/*
 * Tells for each kind of navigation data whether it comes from the simulator or from the pilot's
 * own data set, with provider and cycle where they are known. Files with a fault are collected
 * first, since a custom file among them counts as absent. One custom navaid or waypoint file then
 * describes the whole set, and the other kinds borrow that description if they have a custom file
 * too.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { airacStatus } from '@common/nav/airac';
import type { NavDataSource, NavDataSources } from '@common/nav/sources';
import { z } from 'zod';
import { customCounterpart, earthNavFilePath, listIgnoredFiles, XPLANE_PATHS } from './dataPaths';
import { readFileHeadSync } from './fileHead';

const HEADER_BYTES = 512;

/** Tried in this order on the header of a data file. */
const NAVDATA_PROVIDERS = [
  { pattern: /navigraph/i, provider: 'Navigraph' },
  { pattern: /xpnavdata/i, provider: 'XPNavData' },
] as const;

/** Where each kind of navigation data of an installation comes from. */
export function detectNavDataSources(folder: string): NavDataSources {
  const ignored = new Set(listIgnoredFiles(folder).map(({ path }) => path));
  /** Whether the pilot's own file holds. */
  const isCustom = (relativePath: string) => {
    const custom = customCounterpart(folder, relativePath);
    // The ignored paths are relative to the installation, so this one has to be made relative
    // before the lookup. Kinds that get no fault check, such as procedures, are never in that set,
    // and for them existence decides.
    return existsSync(custom) && !ignored.has(relative(folder, custom));
  };
  // The waypoint file describes the set only when no custom navaid file is in use.
  const basicFile = [XPLANE_PATHS.earthNav, XPLANE_PATHS.earthFix].find(isCustom);
  const customSource = basicFile ? customNavDataSource(folder, basicFile) : null;
  const sourceOf = (relativePath: string) => {
    const isCustomData = isCustom(relativePath);
    // A custom file without a described set, such as airways alone, is marked as custom but has no
    // provider or cycle.
    return isCustomData && customSource ? customSource : defaultNavDataSource(isCustomData);
  };
  // Gives null when neither file exists, so that absent data is not taken for default data.
  const optionalSourceOf = (relativePath: string) => {
    const paths = [customCounterpart(folder, relativePath), join(folder, relativePath)];
    return paths.some((path) => existsSync(path)) ? sourceOf(relativePath) : null;
  };

  const navaids = sourceOf(XPLANE_PATHS.earthNav);
  const waypoints = sourceOf(XPLANE_PATHS.earthFix);
  // Without a set of the pilot's own, only the global entry carries the cycle from the navaid
  // file's header. The default entries of the single kinds keep null.
  return {
    global: customSource ?? {
      ...defaultNavDataSource(false),
      cycle: readNavFileHeader(earthNavFilePath(folder)).cycle,
    },
    navaids,
    waypoints,
    airways: sourceOf(XPLANE_PATHS.earthAwy),
    procedures: sourceOf(XPLANE_PATHS.cifpDir),
    airspaces: sourceOf(XPLANE_PATHS.airspaces),
    atc: optionalSourceOf(XPLANE_PATHS.atcData),
    holds: optionalSourceOf(XPLANE_PATHS.earthHold),
    aptMeta: optionalSourceOf(XPLANE_PATHS.earthAptMeta),
  };
}

/** The pilot's own data set, as one of its files and the note beside them describe it. */
function customNavDataSource(folder: string, relativePath: string): NavDataSource {
  const header = readNavFileHeader(customCounterpart(folder, relativePath));
  const note = readCycleJson(folder);
  // The note can be left from another set.
  const cycle = header.cycle ?? note?.cycle ?? null;
  // A revision belongs to one cycle, so it is used only if the note names the cycle chosen above.
  // With 2012 in the header and 2013 in the note, the cycle stays 2012 and the revision is null.
  return {
    source: header.provider === 'Navigraph' ? 'navigraph' : 'custom',
    provider: header.provider,
    cycle,
    revision: note?.cycle === cycle ? note.revision : null,
    ...airacStatus(cycle),
    isCustomData: true,
  };
}

function defaultNavDataSource(isCustomData: boolean): NavDataSource {
  return {
    source: isCustomData ? 'custom' : 'xplane-default',
    provider: null,
    cycle: null,
    revision: null,
    effectiveDate: null,
    expirationDate: null,
    isExpired: false,
    isCustomData,
  };
}

/** What the first lines of a navigation data file say about its origin. */
function readNavFileHeader(path: string): Pick<NavDataSource, 'cycle' | 'provider'> {
  // A file that can't be read gives an empty head, and both fields become null.
  const head = readFileHeadSync(path, HEADER_BYTES);
  return {
    cycle: /data cycle\s+(\d{4})/i.exec(head)?.[1] ?? null,
    provider: NAVDATA_PROVIDERS.find(({ pattern }) => pattern.test(head))?.provider ?? null,
  };
}

/**
 * A cycle that isn't a text of four digits rejects the whole note, while a missing or wrong
 * revision only turns into null.
 */
const cycleFileRules = z.object({
  cycle: z.string().regex(/^\d{4}$/),
  revision: z.string().nullable().catch(null),
});

function readCycleJson(folder: string): z.infer<typeof cycleFileRules> | null {
  try {
    const content = readFileSync(join(folder, XPLANE_PATHS.cycleJson), 'utf8');
    return cycleFileRules.parse(JSON.parse(content));
  } catch {
    return null;
  }
}
