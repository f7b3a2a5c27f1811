/*
 * Lays the texts received over the English defaults, group by group, so that the result has every
 * label whatever the input was.
 */
import { DEFAULT_NATIVE_LABELS, type NativeLabels } from '@common/app/nativeLabels';
import { isPlainObject } from '@common/collections/isPlainObject';

/** The front end's translated texts, with the English one wherever it sent none. */
export function mergeNativeLabels(value: unknown): NativeLabels {
  const groups = isPlainObject(value) ? value : {};
  const { menu, crash, unresponsive } = DEFAULT_NATIVE_LABELS;
  return {
    menu: textsOver(menu, groups.menu),
    crash: textsOver(crash, groups.crash),
    unresponsive: textsOver(unresponsive, groups.unresponsive),
  };
}

function textsOver<Texts extends Record<string, string>>(defaults: Texts, value: unknown): Texts {
  const given = isPlainObject(value) ? value : {};
  const isText = (text: unknown) => typeof text === 'string' && text !== '';
  // Going through the default keys drops unknown ones. With { file: '', edit: 'Bearbeiten' } just
  // edit is kept, and file stays English.
  const keys = Object.keys(defaults).filter((key) => isText(given[key]));
  return { ...defaults, ...Object.fromEntries(keys.map((key) => [key, given[key]])) };
}
