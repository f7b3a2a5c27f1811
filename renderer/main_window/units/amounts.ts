import { knownLocale } from '@app/locales/knownLocale';

/** An amount as a field shows it, with no more decimals than it needs. */
export const formatAmount = (value: number, decimals = 0): string =>
  new Intl.NumberFormat(knownLocale(), { maximumFractionDigits: decimals }).format(value);

/**
 * What a pilot means who writes in the language on the screen: "5.200" is five thousand in German, and
 * little more than five in English. Null for an empty text and for what is no amount.
 */
export function parseAmount(text: string): number | null {
  // Japanese keyboards write figures as wide as letters.
  const figures = text.normalize('NFKC').replaceAll(/\s/g, '');
  const [whole = '', ...groups] = figures.split(groupMark());
  const isGrouped = /^[1-9]\d{0,2}$/.test(whole) && groups.every(isGroup);
  const figure = (isGrouped ? [whole, ...groups].join('') : figures).replace(',', '.');
  const value = figure === '' ? Number.NaN : Number(figure);
  return Number.isFinite(value) && value >= 0 ? value : null;
}

/** Only the last one can have decimals after it. */
const isGroup = (text: string, index: number, { length }: string[]): boolean =>
  (index === length - 1 ? /^\d{3}(?:[.,]\d*)?$/ : /^\d{3}$/).test(text);

const groupMark = (): string =>
  new Intl.NumberFormat(knownLocale()).formatToParts(1_234_567).find(({ type }) => type === 'group')
    ?.value ?? ',';
