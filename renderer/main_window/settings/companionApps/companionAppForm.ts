/*
 * Converts a companion app to the text of a form and back. formOf fills every gap so that the
 * inputs have a value from the start, and readForm trims, unquotes and rounds down on the way
 * back.
 */
import type { CompanionApp } from '@app/stores/useCompanionAppsStore';
import { formatAmount, isUnreadable, parseAmount } from '@app/units/amounts';
import { typedPath } from '@common/text/typedPath';

export type CompanionAppFields = Omit<CompanionApp, 'id'>;

/** A program as the pilot types it. */
export interface CompanionAppForm {
  name: string;
  exePath: string;
  args: string;
  cwd: string;
  autoLaunch: boolean;
  /**
   * Kept as text, so that what is half typed or unreadable stays in the field.
   */
  delay: string;
}

export const formOf = (app: Partial<CompanionAppFields>): CompanionAppForm => ({
  name: app.name ?? '',
  exePath: app.exePath ?? '',
  args: app.args ?? '',
  cwd: app.cwd ?? '',
  autoLaunch: app.autoLaunch ?? false,
  delay: formatAmount(app.delayBeforeXPlaneSec ?? 0),
});

/** A delay below 0 is none: nothing here starts after X-Plane. */
const delayText = (typed: string) => typed.replace(/^\s*[-−][\d.,]+\s*$/, '0');

/**
 * Judges the same rewritten text that readForm parses: "-5" becomes "0" first, so it is readable
 * and saved as 0.
 */
export const isDelayUnreadable = (typed: string): boolean => isUnreadable(delayText(typed));

/** Null while the name or the program is missing. */
export function readForm(form: CompanionAppForm): CompanionAppFields | null {
  // Trimmed before the check, so a name of spaces alone counts as missing.
  const [name, exePath] = [form.name.trim(), typedPath(form.exePath)];
  if (!name || !exePath) return null;
  return {
    name,
    exePath,
    args: form.args.trim() || undefined,
    cwd: typedPath(form.cwd) || undefined,
    autoLaunch: form.autoLaunch,
    delayBeforeXPlaneSec: Math.floor(parseAmount(delayText(form.delay)) ?? 0),
  };
}
