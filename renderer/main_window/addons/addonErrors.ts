/*
 * Turns the failure of an add-on operation into an Error that a screen can show. Scenery and
 * browser failures each go through a switch over the code that picks a translated text, while
 * installer failures keep the English description and carry the raw details beside it. Codes for
 * which a switch has no case fall back to describeInstallError. valueOrThrow links this to
 * operations: it is given a result and one of the converters, and throws what the converter makes.
 */
import type { AddonError, AddonErrorCode, AddonResult } from '@common/addons/addonResult';
import { describeInstallError } from '@common/addons/describeInstallError';
import { fileBaseName } from '@common/text/fileBaseName';
import { t } from 'i18next';

/** Why the scenery packs or the installed add-ons could not be read or changed, in the pilot's language. */
export class AddonActionError extends Error {
  /**
   * Without it the name would be the inherited 'Error', which would not tell this class apart in a
   * log.
   */
  override name = 'AddonActionError';
  /**
   * Which of the two switches worded the message. The same code can read differently in each, so
   * the code alone does not tell.
   */
  readonly action: 'browser' | 'scenery';
  readonly code: AddonErrorCode;

  constructor(action: AddonActionError['action'], code: AddonErrorCode, message: string) {
    super(message);
    this.action = action;
    this.code = code;
  }
}

/** Why archives could not be looked into or installed. The message is the English description. */
export class InstallerRequestError extends Error {
  override name = 'InstallerRequestError';
  readonly code: AddonErrorCode;
  /** The source is a folder. */
  readonly folder: boolean;
  /** What the text of the code names. */
  readonly details: { path?: string; name?: string; missing?: string };

  constructor(error: AddonError) {
    super(describeInstallError(error));
    this.code = error.code;
    // The code is compared first because that narrows the union to the variant that has a folder
    // field. Any other code gives false.
    this.folder = error.code === 'NOT_ARCHIVE' && error.folder;
    // Not every variant has a path, so its presence is tested before it is read.
    const path = 'path' in error ? error.path : undefined;
    // Spreading undefined, false or an empty string adds no keys, so details holds just what the
    // error names. A MISSING_VOLUME at 'C:\new\jet.7z.001' gives path, the name 'jet.7z.001' and
    // missing; XPLANE_AWAY at '/XP' gives path and name 'XP'.
    this.details = {
      ...(path && { path, name: fileBaseName(path) }),
      ...('missing' in error && { missing: error.missing }),
    };
  }
}

export const sceneryActionError = (error: AddonError) =>
  new AddonActionError('scenery', error.code, sceneryErrorText(error));

export const browserActionError = (error: AddonError) =>
  new AddonActionError('browser', error.code, browserErrorText(error));

export const installerRequestError = (error: AddonError) => new InstallerRequestError(error);

/** The answer of an operation; one that failed is thrown as the error that its screen shows. */
export function valueOrThrow<Value>(
  result: AddonResult<Value>,
  toError: (error: AddonError) => Error,
): Value {
  // The converter is called for a failure alone, so a good result costs no translation.
  if (!result.ok) throw toError(result.error);
  return result.value;
}

function sceneryErrorText(error: AddonError): string {
  // Stands before the switch because a full drive can be behind several codes and is the more
  // useful thing to tell. A WRITE_FAILED with 'ENOSPC: no space left on device' never reaches its
  // own case.
  if ('reason' in error && /\bENOSPC\b/.test(error.reason)) {
    return t('addonManager.installer.errors.ENOSPC');
  }
  switch (error.code) {
    case 'XPLANE_AWAY':
      return t('setup.missing');
    case 'INI_NOT_FOUND':
      return t('addonManager.scenery.errors.INI_NOT_FOUND');
    case 'INI_PARSE_ERROR':
      // The error itself is handed over as the values for the placeholders, so renaming one of its
      // fields can leave a gap in the translated text.
      return t('addonManager.scenery.errors.INI_PARSE_ERROR', error);
    case 'FOLDER_NOT_FOUND':
      return t('addonManager.scenery.errors.FOLDER_NOT_FOUND', error);
    case 'WRITE_FAILED':
      return t('addonManager.scenery.errors.WRITE_FAILED', error);
    case 'DELETE_FAILED':
      return t('addonManager.scenery.errors.DELETE_FAILED', error);
    case 'BACKUP_FAILED':
      return t('addonManager.scenery.errors.BACKUP_FAILED', error);
    case 'FILE_IN_USE':
      return t('addonManager.scenery.errors.FILE_IN_USE', error);
    default:
      return describeInstallError(error);
  }
}

function browserErrorText(error: AddonError): string {
  switch (error.code) {
    case 'XPLANE_AWAY':
      return t('setup.missing');
    case 'NOT_FOUND':
      return t('addonManager.browser.errors.NOT_FOUND', error);
    case 'PATH_TRAVERSAL':
      return t('addonManager.browser.errors.PATH_TRAVERSAL', error);
    case 'INVALID_INPUT':
      return t('addonManager.browser.errors.INVALID_INPUT', error);
    case 'SCAN_FAILED':
      return t('addonManager.browser.errors.SCAN_FAILED', error);
    case 'FILE_IN_USE':
      // Either sign is enough: data.txt below resources/plugins counts by its folder, and
      // gauge.XPL in an aircraft's own plugins folder counts by its ending.
      return isPluginBinary(error.fileName) || isInPluginsFolder(error.path)
        ? t('addonManager.browser.errors.PLUGIN_IN_USE')
        : t('addonManager.browser.errors.FILE_IN_USE', error);
    case 'HOLDS_AIRCRAFT':
      return t('addonManager.browser.errors.HOLDS_AIRCRAFT', { files: error.files.join(', ') });
    // Both codes share the checks of the reason. If none fits, the code becomes the last part of
    // the text's key, so each needs an entry of that name in the translations.
    case 'TOGGLE_FAILED':
    case 'DELETE_FAILED':
      // No administrator can write to a read-only drive.
      if (/\bEROFS\b/.test(error.reason)) return t('addonManager.installer.errors.EACCES');
      return isPermissionDenied(error.reason)
        ? t('addonManager.browser.errors.PERMISSION_DENIED')
        : t(`addonManager.browser.errors.${error.code}`, error);
    default:
      return describeInstallError(error);
  }
}

const isPluginBinary = (fileName: string) => /\.(xpl|xfmp)$/i.test(fileName);
/**
 * Takes both kinds of slash and any case. The closing slash demands something inside the folder,
 * so a path that ends in 'resources/plugins' does not match.
 */
const isInPluginsFolder = (path: string) => /[\\/]resources[\\/]plugins[\\/]/i.test(path);
const isPermissionDenied = (reason: string) => /\b(EPERM|EACCES)\b/.test(reason);
