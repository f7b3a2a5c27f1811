import { knownLocale } from '@app/locales/knownLocale';
import { plainFigure } from '@common/text/plainFigure';

/** An amount as a field shows it, with no more decimals than it needs. */
export const formatAmount = (value: number, decimals = 0): string =>
  new Intl.NumberFormat(knownLocale(), { maximumFractionDigits: decimals }).format(value);

/**
 * What a pilot means who writes in the language on the screen. Null for an empty text and for what is no
 * amount, such as one with a unit, which may be another than the field's.
 */
export function parseAmount(text: string): number | null {
  const figure = plainFigure(text, groupMark());
  return /^(?:\d+\.?\d*|\.\d+)$/.test(figure) ? Number(figure) : null;
}

/** Whether something is typed that can't be read, which its field then shows. */
export const isUnreadable = (text: string): boolean =>
  text.trim() !== '' && parseAmount(text) === null;

const groupMark = (): string =>
  new Intl.NumberFormat(knownLocale()).formatToParts(1_234_567).find(({ type }) => type === 'group')
    ?.value ?? ',';
