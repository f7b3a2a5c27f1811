/*
 * Turns the installer's error codes into translated sentences. requestErrorText unpacks a whole
 * error and passes its code, message and details to installErrorText, which tries some special
 * codes first, then the table of texts, and last the caller's fallback.
 */
import { InstallerRequestError } from '@app/addons/addonErrors';
import { en } from '@app/locales/en';
import { t } from 'i18next';

type InstallErrorCode = keyof typeof en.addonManager.installer.errors;

/**
 * Own keys only, so a code like "toString" doesn't pass for a text. It also narrows the type for
 * the template key below.
 */
const hasText = (code: string): code is InstallErrorCode =>
  Object.hasOwn(en.addonManager.installer.errors, code);

/** The text of an error code; the fallback where there is none. */
export function installErrorText(
  code: string,
  fallback: string,
  params: Record<string, string | number> = {},
): string {
  if (code === 'XPLANE_AWAY') return t('setup.missing');
  if (code === 'EROFS') return t('addonManager.installer.errors.EACCES');
  if (code === 'SCAN_FAILED') {
    return t('addonManager.browser.errors.SCAN_FAILED', { reason: fallback });
  }
  if (!hasText(code)) return fallback;
  // The empty defaults come first, so given params win and a missing one prints as nothing.
  return t(`addonManager.installer.errors.${code}`, { missing: '', files: '', ...params });
}

/** Why a whole request to the installer failed. */
export function requestErrorText(error: Error, fallback: string): string {
  return error instanceof InstallerRequestError
    ? installErrorText(error.code, error.message, error.details)
    : error.message || fallback;
}
