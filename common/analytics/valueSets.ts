/** Value lists of event properties that the launch and export screens also fill events from. */
export const LAUNCH_ERROR_CODES = [
  'already_running',
  'path_not_configured',
  'invalid_config',
  'exe_not_found',
  'needs_admin',
  'access_blocked',
  'spawn_failed',
  'change_flight_failed',
  'unknown',
] as const;

/**
 * A launched flight can carry both lists, this one as failure_reason and the one above as
 * error_code. All the codes above recur here except change_flight_failed, so that text is refused
 * as a reason.
 */
export const LAUNCH_FAILURE_REASONS = [
  'already_running',
  'path_not_configured',
  'invalid_config',
  'exe_not_found',
  'needs_admin',
  'access_blocked',
  'spawn_failed',
  'invalid_payload',
  'connection_lost',
  'http_error',
  'invalid_response',
  'xplane_rejected',
  'exception',
  'prepare_failed',
  'unknown',
] as const;

/** What X-Plane found wrong in the file that starts a flight. */
export const FLIGHT_START_PROBLEMS = [
  'json_invalid',
  'missing_aircraft',
  'missing_livery',
  'missing_airport',
  'missing_ramp',
  'missing_runway',
  'other',
] as const;

/**
 * A format must be listed here before fms_exported can carry it; any other text gets the event
 * dropped, which is what 'other' avoids.
 */
export const EXPORT_FORMATS = [
  'xpn',
  'xpe',
  'tfd',
  'zbo',
  'ffa',
  'ixg',
  'jar',
  'lvd',
  'psx',
  'inb',
  'mjc',
  'gtn',
  'vfp',
  'sfp',
  'pdf',
  'other',
] as const;

export const WEATHER_PRESETS = ['clear', 'cloudy', 'rainy', 'stormy', 'snowy', 'foggy'] as const;

/**
 * The preferences event requires a language, so one that is absent here would cost the whole event
 * and not just this property.
 */
export const APP_LANGUAGES = [
  'en',
  'pirate',
  'es',
  'fr',
  'de',
  'it',
  'pt',
  'ru',
  'pl',
  'ja',
  'zh',
] as const;

export const ADDON_TYPES = [
  'aircraft',
  'scenery_library',
  'scenery',
  'navdata',
  'plugin',
  'livery',
  'lua_script',
] as const;

export const ADDON_SOURCES = ['zip', '7z', 'rar', 'folder', 'other'] as const;

export const DETECTION_REASONS = [
  'not_archive',
  'no_addon_found',
  'password_required',
  'invalid_password',
  'unsupported_format',
  'extraction_failed',
  'missing_volume',
  'path_traversal',
  'size_exceeded',
  'suspicious_ratio',
  'xplane_not_set',
  'unknown',
] as const;

/**
 * Kept apart from DETECTION_REASONS although texts such as missing_volume occur in both. Each list
 * guards its own event: not_archive is valid for addon_detected but not for addon_installed.
 */
export const INSTALL_ERROR_CODES = [
  'extraction_failed',
  'verify_failed',
  'missing_volume',
  'password_required',
  'invalid_password',
  'unsupported_format',
  'path_traversal',
  'disk_space',
  'permission_denied',
  'disk_full',
  'file_locked',
  'not_found',
  'path_too_long',
  'xplane_not_set',
  'unknown',
] as const;

export const COMPANION_APPS = [
  'xpme',
  'xpilot',
  'swift',
  'altitude',
  'little_navmap',
  'volanta',
  'navigraph',
  'simbrief_downloader',
  'smartcopilot',
  'skunkcrafts',
  'orbx_central',
  'vatspy',
  'discord',
  'teamspeak',
  'other',
] as const;

/**
 * Indexing a tuple type with number gives the union of its texts, so each list feeds both the
 * run-time check and its type. Without as const above, these would all be plain string.
 */
export type AddonType = (typeof ADDON_TYPES)[number];
export type AddonSource = (typeof ADDON_SOURCES)[number];
export type DetectionReason = (typeof DETECTION_REASONS)[number];
export type InstallErrorCode = (typeof INSTALL_ERROR_CODES)[number];
export type CompanionApp = (typeof COMPANION_APPS)[number];
export type AppLanguage = (typeof APP_LANGUAGES)[number];
