import { existsSync, readFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import type { NavDataSource, NavDataSources } from '@common/nav/sources';
import { z } from 'zod';
import { airacStatus } from './airac';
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
  const customSource = customNavDataSource(folder);
  const ignored = new Set(listIgnoredFiles(folder).map(({ path }) => path));
  const sourceOf = (relativePath: string) => {
    const custom = customCounterpart(folder, relativePath);
    const isCustomData = existsSync(custom) && !ignored.has(relative(folder, custom));
    return isCustomData && customSource ? customSource : defaultNavDataSource(isCustomData);
  };
  const optionalSourceOf = (relativePath: string) => {
    const paths = [customCounterpart(folder, relativePath), join(folder, relativePath)];
    return paths.some((path) => existsSync(path)) ? sourceOf(relativePath) : null;
  };

  const navaids = sourceOf(XPLANE_PATHS.earthNav);
  const waypoints = sourceOf(XPLANE_PATHS.earthFix);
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

/** The pilot's own data set; null when it has neither navaids nor fixes. */
function customNavDataSource(folder: string): NavDataSource | null {
  const basicFiles = [XPLANE_PATHS.earthNav, XPLANE_PATHS.earthFix];
  if (!basicFiles.some((path) => existsSync(customCounterpart(folder, path)))) return null;

  const header = readNavFileHeader(join(folder, XPLANE_PATHS.customNav));
  const cycleFile = readCycleJson(folder);
  const cycle = cycleFile?.cycle ?? header.cycle;
  return {
    source: header.provider === 'Navigraph' ? 'navigraph' : 'custom',
    provider: header.provider,
    cycle,
    revision: cycleFile?.revision ?? null,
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
  const head = readFileHeadSync(path, HEADER_BYTES);
  return {
    cycle: /data cycle\s+(\d{4})/i.exec(head)?.[1] ?? null,
    provider: NAVDATA_PROVIDERS.find(({ pattern }) => pattern.test(head))?.provider ?? null,
  };
}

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
