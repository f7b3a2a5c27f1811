/*
 * Feeds the merge an empty text, a number, an unknown key and a text where a group belongs; each
 * leaves the English in place, and null gives the defaults whole.
 */
import { DEFAULT_NATIVE_LABELS } from '@common/app/nativeLabels';
import { expect, test } from 'vitest';
import { mergeNativeLabels } from './nativeLabels';

test('takes the texts that the front end has, and English for the others', () => {
  const labels = mergeNativeLabels({
    menu: { file: '', edit: 'Bearbeiten', view: 7, other: 'Mehr' },
    crash: 'Absturz',
  });
  const { menu, crash, unresponsive } = DEFAULT_NATIVE_LABELS;
  expect(labels).toEqual({ menu: { ...menu, edit: 'Bearbeiten' }, crash, unresponsive });
  expect(mergeNativeLabels(null)).toEqual(DEFAULT_NATIVE_LABELS);
});
