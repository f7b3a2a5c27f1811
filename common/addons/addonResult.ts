/** The details that belong to each code. Paths are full ones, reasons the text of what went wrong. */
interface AddonErrorDetails {
  /** Nothing is there, or no X-Plane folder is set. */
  NOT_FOUND: { path: string };
  /** The X-Plane folder is not where it was, as with a drive that isn't connected. */
  XPLANE_AWAY: { path: string };
  /** A name or path would leave its folder. It is told as the caller gave it. */
  PATH_TRAVERSAL: { path: string };
  INVALID_INPUT: { field: string };
  SCAN_FAILED: { path: string; reason: string };
  TOGGLE_FAILED: { path: string; reason: string };
  DELETE_FAILED: { path: string; reason: string };
  /** Another program holds the file. */
  FILE_IN_USE: { path: string; fileName: string; reason: string };

  INI_NOT_FOUND: { path: string };
  INI_PARSE_ERROR: { line: number; content: string };
  FOLDER_NOT_FOUND: { folderName: string };
  WRITE_FAILED: { path: string; reason: string };
  BACKUP_FAILED: { reason: string };

  NOT_ARCHIVE: { path: string; folder: boolean };
  /** The archive was there when it was looked into, and is no more. */
  SOURCE_NOT_FOUND: { path: string };
  UNSUPPORTED_FORMAT: { path: string };
  PASSWORD_REQUIRED: { path: string };
  INVALID_PASSWORD: { path: string };
  EXTRACTION_FAILED: { path: string; reason: string };
  /** A part of a split archive is not there. */
  MISSING_VOLUME: { path: string; missing: string };
  /** Bytes. */
  SIZE_EXCEEDED: { size: number; limit: number };
  SUSPICIOUS_RATIO: { ratio: number; limit: number };
  /** Bytes. */
  DISK_SPACE: { required: number; available: number };
  /** The drive was full before something had been written whole. */
  ENOSPC: { reason: string };
  /** What was unpacked is no complete add-on of its kind. */
  VERIFY_MARKERS: { path: string; problem: string };
  VERIFY_FAILED: { path: string; files: string[] };
  /** The pilot has protected it against changes. */
  LOCKED: { path: string };
  /** Other aircraft lie in its folder, and would go with it. */
  HOLDS_AIRCRAFT: { path: string; files: string[] };
  INSTALL_FAILED: { reason: string; path?: string };
  BROWSE_FAILED: { reason: string };

  /** Another pack that is on provides the airport already. */
  CONFLICT: { pack: string };
  DOWNLOAD_FAILED: { reason: string };
  BAD_PACKAGE: { reason: string };
  NOT_INSTALLED: { icao: string };
}

export type AddonErrorCode = keyof AddonErrorDetails;

/** Why an operation on add-ons failed: a code, and the details that belong to it. */
export type AddonError<Code extends AddonErrorCode = AddonErrorCode> = {
  [Each in Code]: { code: Each } & AddonErrorDetails[Each];
}[Code];

export type AddonResult<Value = undefined> =
  { ok: true; value: Value } | { ok: false; error: AddonError };
