/*
 * Checks at run time that data has the form of an installed aircraft or plugin, which the
 * interfaces alone can't do. `satisfies` checks the fields on compiling and still keeps their
 * exact schema types.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import type { InstalledAircraft, InstalledPlugin, VersionedAddon } from './installedAddons';

/**
 * A plain object rather than a schema, so that both schemas below can spread it. `nullable`
 * accepts null, but not a missing key.
 */
const versioned = {
  folderName: z.string(),
  displayName: z.string(),
  enabled: z.boolean(),
  locked: z.boolean(),
  version: z.string().nullable(),
  updateUrl: z.string().nullable(),
  latestVersion: z.string().nullable(),
  hasUpdate: z.boolean(),
  cfgDisabled: z.boolean(),
} satisfies ShapeOf<VersionedAddon>;

export const installedAircraftSchema = z.object({
  ...versioned,
  acfFile: z.string(),
  hasLiveries: z.boolean(),
  liveryCount: z.number(),
  iconPath: z.string().nullable(),
} satisfies ShapeOf<InstalledAircraft>);

export const installedPluginSchema = z.object({
  ...versioned,
  xplFiles: z.array(z.string()),
  platform: z.enum(['win', 'mac', 'lin', 'multi', 'unknown']),
  hasScripts: z.boolean(),
  scriptCount: z.number(),
} satisfies ShapeOf<InstalledPlugin>);
