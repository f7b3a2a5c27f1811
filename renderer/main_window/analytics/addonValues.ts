/*
 * Translates the add-on installer's terms and error codes into the fixed values that usage events
 * accept. Tables carry the kinds of add-on and the failures, while the source is told from the
 * ending of the path. What is not recognised becomes 'other' or 'unknown', so these functions hand
 * on no raw code or path.
 */
import type { DetectedAddon } from '@common/addons/detectedAddon';
import type {
  AddonSource,
  AddonType,
  DetectionReason,
  InstallErrorCode,
} from '@common/analytics/valueSets';

/** What the add-on installer calls a kind of add-on, as usage events name it. */
export const addonTypeAnalyticsValue = {
  Aircraft: 'aircraft',
  SceneryLibrary: 'scenery_library',
  Scenery: 'scenery',
  Navdata: 'navdata',
  Plugin: 'plugin',
  Livery: 'livery',
  LuaScript: 'lua_script',
} as const satisfies Record<DetectedAddon['addonType'], AddonType>;

const ARCHIVES = ['zip', '7z', 'rar'] as const;

/**
 * A folder counts as one whatever its name. Otherwise only the end of the path matters, in upper
 * or lower case: `Jet.ZIP` gives 'zip', but `jet.zip.001` gives 'other'.
 */
export function addonSourceKind(path: string, isFolder: boolean): AddonSource {
  if (isFolder) return 'folder';
  const name = path.toLowerCase();
  return ARCHIVES.find((extension) => name.endsWith(`.${extension}`)) ?? 'other';
}

const ANALYSIS_ERRORS = new Map<string, DetectionReason>([
  ['NOT_ARCHIVE', 'not_archive'],
  ['PASSWORD_REQUIRED', 'password_required'],
  ['INVALID_PASSWORD', 'invalid_password'],
  ['UNSUPPORTED_FORMAT', 'unsupported_format'],
  ['EXTRACTION_FAILED', 'extraction_failed'],
  ['MISSING_VOLUME', 'missing_volume'],
  ['PATH_TRAVERSAL', 'path_traversal'],
  ['SIZE_EXCEEDED', 'size_exceeded'],
  ['SUSPICIOUS_RATIO', 'suspicious_ratio'],
  ['NOT_FOUND', 'xplane_not_set'],
]);

/** Why an archive could not be looked into. */
export function analysisErrorAnalyticsCode(code: string | null | undefined): DetectionReason {
  // A null or undefined code finds no entry and gives 'unknown', just as an unlisted one does.
  return ANALYSIS_ERRORS.get(code ?? '') ?? 'unknown';
}

/**
 * Codes may share a value, as EACCES and EPERM do. NOT_FOUND and SOURCE_NOT_FOUND must stay apart:
 * the first is reported as X-Plane not being set, the second as a missing file.
 */
const INSTALL_ERRORS = new Map<string, InstallErrorCode>([
  ['EXTRACTION_FAILED', 'extraction_failed'],
  ['VERIFY_MARKERS', 'verify_failed'],
  ['VERIFY_FAILED', 'verify_failed'],
  ['MISSING_VOLUME', 'missing_volume'],
  ['PASSWORD_REQUIRED', 'password_required'],
  ['INVALID_PASSWORD', 'invalid_password'],
  ['UNSUPPORTED_FORMAT', 'unsupported_format'],
  ['PATH_TRAVERSAL', 'path_traversal'],
  ['DISK_SPACE', 'disk_space'],
  ['NOT_FOUND', 'xplane_not_set'],
  ['EACCES', 'permission_denied'],
  ['EPERM', 'permission_denied'],
  ['ENOSPC', 'disk_full'],
  ['EBUSY', 'file_locked'],
  ['SOURCE_NOT_FOUND', 'not_found'],
  ['ENOENT', 'not_found'],
  ['ENAMETOOLONG', 'path_too_long'],
]);

/** Why an add-on could not be installed. */
export function installErrorAnalyticsCode(code: string | null | undefined): InstallErrorCode {
  return INSTALL_ERRORS.get(code ?? '') ?? 'unknown';
}
