/*
 * Sums up an installation as a tone and a heading, and can tell of it in a toast away from the
 * installer. The result card and showOutcomeElsewhere both rely on summarizeOutcome, so they word
 * the same outcome alike. showFailureElsewhere takes an error instead, where there are no results
 * to count.
 */
import { showErrorToast } from '@app/ui/showErrorToast';
import type { InstallTask, InstallTaskResult } from '@common/addons/installTask';
import { t } from 'i18next';
import { toast } from 'sonner';
import { requestErrorText } from './installErrorText';

export interface InstallOutcome {
  tasks: readonly InstallTask[];
  results: readonly InstallTaskResult[];
}

/** How an installation went as a whole. */
export function summarizeOutcome({ results }: InstallOutcome) {
  const total = results.length;
  const success = results.filter((result) => result.success).length;
  // Without the first test an empty list would pass as a full success, as 0 equals 0. It ends up
  // as destructive instead.
  if (total > 0 && success === total) {
    const heading =
      total === 1
        ? t('addonManager.installer.successOne')
        : t('addonManager.installer.successMany', { count: total });
    return { tone: 'success', heading } as const;
  }
  // Of 2 add-ons, 1 installed gives a warning and 0 installed gives destructive.
  return success > 0
    ? ({
        tone: 'warning',
        heading: t('addonManager.installer.partialSuccess', { success, total }),
      } as const)
    : ({ tone: 'destructive', heading: t('addonManager.installer.installFailed') } as const);
}

/** For a pilot who has left the installer while it worked. */
export function showOutcomeElsewhere(outcome: InstallOutcome): void {
  const { tone, heading } = summarizeOutcome(outcome);
  // What remains for the second branch is "success" or "warning", and both are names of toast
  // methods.
  if (tone === 'destructive') showErrorToast('addon_manager', { action: 'addon_install' }, heading);
  else toast[tone](heading);
}

export function showFailureElsewhere(error: unknown): void {
  const failed = t('addonManager.installer.installFailed');
  // A thrown value that is no Error has no message to rely on, so the toast then carries its
  // heading alone.
  const description = error instanceof Error ? requestErrorText(error, failed) : undefined;
  const context = { action: 'addon_install', cause: error } as const;
  showErrorToast('addon_manager', context, failed, { description });
}
