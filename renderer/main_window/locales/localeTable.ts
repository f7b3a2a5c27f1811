import type { ParseKeysWithoutVariables } from 'i18next';
import type { en } from './en';

/** What every language must hold: a text for each key of the English table. */
export type LocaleTable = Texts<typeof en>;
type Texts<Table> = {
  [Key in keyof Table]: Table[Key] extends string ? string : Texts<Table[Key]>;
};

/** A key whose text needs no values: what tables of options and tabs hold as their `labelKey`. */
export type LabelKey = ParseKeysWithoutVariables;

/** Makes `t('group.key', { value })` accept only keys of the English table, with all their values. */
declare module 'i18next' {
  interface CustomTypeOptions {
    resources: { translation: typeof en };
    strictInterpolationChecks: true;
  }
}
