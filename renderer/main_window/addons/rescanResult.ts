import { t } from 'i18next';
import { Check } from 'lucide-react';
import { createElement } from 'react';
import { toast } from 'sonner';

/** Tells what a new look at the disk has brought. */
export function showRescanResult(messages: string[]): void {
  if (messages.length > 0) {
    toast.success(messages.join(t('common.comma')));
  } else {
    const icon = createElement(Check, { className: 'size-4' });
    toast(t('addonManager.rescanNoChanges'), { icon });
  }
}

/** How many add-ons there are more or less; nothing when there are as many. */
export function itemsChangedText(difference: number): string[] {
  if (difference === 0) return [];
  const count = Math.abs(difference);
  return [t(difference > 0 ? 'addonManager.rescanFound' : 'addonManager.rescanRemoved', { count })];
}
