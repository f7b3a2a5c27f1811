/*
 * Zod schemas that check a detected add-on and an install task at run time. Small schemas for
 * paths, sizes, warnings and navdata are combined into one set of fields, which both records
 * share; the task adds where and how to install. The `satisfies` clauses tie the shapes to the
 * shared types at compile time only and check nothing when the program runs.
 */
import type {
  AddonWarning,
  DetectedAddon,
  LiveryInfo,
  NavdataInfo,
  SceneryVariant,
} from '@common/addons/detectedAddon';
import type { InstallTask } from '@common/addons/installTask';
import type { ShapeOf } from '@common/collections/shapeOf';
import { safeRelativePath } from '@core/addons/archives/entryPaths';
import { EARTH_NAV_DATA } from '@core/addons/detection/addonMarkers';
import { z } from 'zod';

/** The records of add-ons as they come back from a page, which may have changed them. */

/** In an archive, or in an add-on's folder. */
const innerPath = z.string().refine((path) => safeRelativePath(path) !== null, 'Leads elsewhere');
/**
 * Zero passes, since an empty file is valid. A negative size would distort the totals and
 * percentages that the installer adds up from these.
 */
const bytes = z.number().nonnegative();
const format = z.enum(['zip', '7z', 'rar', 'folder']);

/**
 * The list of codes is closed: a record with a warning of another code fails as a whole, so a new
 * code has to be added here too.
 */
const warning = z.object({
  code: z.enum([
    'LARGE_ADDON',
    'NESTED_ARCHIVE',
    'LINKS_LEFT_OUT',
    'OTHERS_LEFT_OUT',
    'MISSING_LIBRARIES',
    'UNKNOWN_NAVDATA_PROVIDER',
    'FLYWITHLUA_MISSING',
    'AIRCRAFT_NOT_FOUND',
  ]),
  params: z.record(z.string(), z.union([z.string(), z.number()])).optional(),
} satisfies ShapeOf<AddonWarning>);

const navdataInfo = z.object({
  name: z.string(),
  cycle: z.string(),
  revision: z.string().nullable(),
} satisfies ShapeOf<NavdataInfo>);

/**
 * Both ends of a copy are checked, so neither the source nor the destination can lead out of its
 * folder.
 */
const variant = z.object({
  root: innerPath,
  name: z.string(),
  files: z.array(z.object({ source: innerPath, destination: innerPath, size: bytes })),
} satisfies ShapeOf<SceneryVariant>);

/**
 * A plain object rather than a schema, so that it can be spread into both records below. Nullable
 * fields must still be present: null passes, a missing key does not.
 */
const addonFields = {
  id: z.string(),
  addonType: z.enum([
    'Aircraft',
    'SceneryLibrary',
    'Scenery',
    'Navdata',
    'Plugin',
    'Livery',
    'LuaScript',
  ]),
  displayName: z.string(),
  sourcePath: z.string(),
  sourceFormat: format,
  archiveFormat: format,
  archiveInternalRoot: innerPath.nullable(),
  markerPath: innerPath,
  estimatedSize: bytes,
  warnings: z.array(warning),
  liveryInfo: z
    .object({ aircraftTypeId: z.string(), aircraftName: z.string() } satisfies ShapeOf<LiveryInfo>)
    .nullable(),
  wrapIn: z.literal(EARTH_NAV_DATA).nullable(),
  variants: z.array(variant),
  extractionChain: z.array(z.object({ entryPath: innerPath })),
  password: z.string().nullable(),
  navdataInfo: navdataInfo.nullable(),
  versionInfo: z.object({ version: z.string(), source: z.string() }).nullable(),
} satisfies ShapeOf<DetectedAddon>;

export const detectedAddon = z.object(addonFields);

/**
 * A pattern of 100 characters passes and one of 101 is refused. Keys that are not named here are
 * dropped from the parsed result, which is zod's default for objects.
 */
export const installTaskSchema = z.object({
  ...addonFields,
  targetPath: z.string(),
  conflictExists: z.boolean(),
  isLocked: z.boolean(),
  installMode: z.enum(['fresh', 'overwrite', 'clean']),
  backupOptions: z.object({
    liveries: z.boolean(),
    configFiles: z.boolean(),
    configPatterns: z.array(z.string().max(100)),
    navdata: z.boolean(),
  }),
  sizeConfirmed: z.boolean(),
  existingVersion: z.string().nullable(),
  existingNavdata: navdataInfo.nullable(),
  variant: z.string().nullable(),
} satisfies ShapeOf<InstallTask>);
