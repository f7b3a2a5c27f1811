import { knownLocale } from '@app/locales/knownLocale';

/** An amount as a field shows it, with no more decimals than it needs. */
export const formatAmount = (value: number, decimals = 0): string =>
  new Intl.NumberFormat(knownLocale(), { maximumFractionDigits: decimals }).format(value);

/** Groups of three after one mark, and decimals after the other. */
const GROUPED = /^[1-9]\d{0,2}([.,])\d{3}(\1\d{3})*((?!\1)[.,]\d*)?$/;

/**
 * What a pilot means who writes in the language on the screen: "5.200" is five thousand in German, and
 * little more than five in English. Null for an empty text and for what is no amount, such as one with a
 * unit, which may be another than the field's.
 */
export function parseAmount(text: string): number | null {
  // Japanese keyboards write figures as wide as letters, and the Swiss put apostrophes between groups.
  const figures = text.normalize('NFKC').replaceAll(/[\s'’]/g, '');
  const [, mark = '', moreGroups, decimals] = GROUPED.exec(figures) ?? [];
  const isGrouped = mark === groupMark() || moreGroups || decimals;
  const figure = (isGrouped ? figures.replaceAll(mark, '') : figures).replace(',', '.');
  return /^(?:\d+\.?\d*|\.\d+)$/.test(figure) ? Number(figure) : null;
}

/** Whether something is typed that can't be read, which its field then shows. */
export const isUnreadable = (text: string): boolean =>
  text.trim() !== '' && parseAmount(text) === null;

const groupMark = (): string =>
  new Intl.NumberFormat(knownLocale()).formatToParts(1_234_567).find(({ type }) => type === 'group')
    ?.value ?? ',';
