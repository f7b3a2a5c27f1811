/*
 * Turns an add-on error into one line of English text. The switch on `code` narrows the union, so
 * each case can read only the details that belong to its code, and codes without a case end in the
 * default.
 */
import type { AddonError } from './addonResult';

/**
 * Counts 1024³ bytes as one GB and keeps one decimal: 1610612736 gives "1.5", and anything under
 * about 0.05 GB gives "0.0".
 */
const inGb = (bytes: number) => (bytes / 1024 ** 3).toFixed(1);

/** What went wrong with an archive or installation, in English, for the log and where no text exists. */
export function describeInstallError(error: AddonError): string {
  switch (error.code) {
    case 'XPLANE_AWAY':
      return `X-Plane is not there now: ${error.path}`;
    case 'NOT_ARCHIVE':
      return `Not a .zip, .7z or .rar archive, or a folder: ${error.path}`;
    case 'SOURCE_NOT_FOUND':
      return `No longer there: ${error.path}`;
    case 'UNSUPPORTED_FORMAT':
      return `Unsupported archive format: ${error.path}`;
    case 'PASSWORD_REQUIRED':
      return `Password required for: ${error.path}`;
    case 'INVALID_PASSWORD':
      return `Invalid password for: ${error.path}`;
    // The reason goes out bare, without prefix or path, so it has to make sense by itself.
    case 'SCAN_FAILED':
      return error.reason;
    case 'EXTRACTION_FAILED':
      return `Extraction failed: ${error.reason}`;
    case 'MISSING_VOLUME':
      return `Missing part of a split archive: ${error.missing}`;
    case 'VERIFY_MARKERS':
      return `The extracted folder is not a complete add-on (${error.problem}): ${error.path}`;
    case 'VERIFY_FAILED':
      return `Files did not land in place after the install: ${error.files.join(', ')}`;
    case 'LOCKED':
      return `Locked: ${error.path}`;
    case 'HOLDS_AIRCRAFT':
      return `Other aircraft lie in its folder: ${error.files.join(', ')}`;
    case 'PATH_TRAVERSAL':
      return `Invalid path detected: ${error.path}`;
    case 'SIZE_EXCEEDED':
      return `Archive too large: ${inGb(error.size)} GB exceeds ${inGb(error.limit)} GB limit`;
    // Only the ratio is rounded: 1234.6 with a limit of 100 reads "1235x exceeds 100x limit".
    case 'SUSPICIOUS_RATIO':
      return `Suspicious compression ratio: ${error.ratio.toFixed(0)}x exceeds ${error.limit}x limit`;
    case 'DISK_SPACE':
      return `Insufficient disk space: need ${inGb(error.required)} GB, have ${inGb(error.available)} GB`;
    case 'ENOSPC':
      return `The drive is full: ${error.reason}`;
    case 'BROWSE_FAILED':
      return `No files could be chosen: ${error.reason}`;
    case 'INSTALL_FAILED':
      return `Installation failed: ${error.reason}`;
    // Codes such as CONFLICT or FILE_IN_USE give just their name here, without their details. A
    // newly added code lands here too, with no compile error.
    default:
      return `Installation error: ${error.code}`;
  }
}
