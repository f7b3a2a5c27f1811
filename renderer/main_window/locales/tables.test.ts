import { expect, test } from 'vitest';
import { en } from './en';
import { LANGUAGES, tableLoader } from './languages';

/** Each text of a table, by the path of its key. */
function textsOf(table: object, path = ''): Record<string, string> {
  const entries = Object.entries(table).map(([key, value]) =>
    typeof value === 'string' ? { [path + key]: value } : textsOf(value, `${path}${key}.`),
  );
  return Object.assign({}, ...entries);
}

/** What the program fills in, as one text. */
const valuesIn = (text = '') => [...new Set(text.match(/{{\w+}}/g))].sort().join();
const english = textsOf(en);

test('every language of the program can be chosen', () => {
  expect(LANGUAGES).toHaveLength(11);
});

test.each(LANGUAGES.filter(({ code }) => code !== 'en'))(
  '$name says all that English says, with the same values in it',
  async ({ code }) => {
    const texts = textsOf((await tableLoader(code)?.()) ?? {});
    expect(Object.keys(texts)).toEqual(Object.keys(english));
    const wrong = Object.entries(texts).filter(
      ([key, text]) => text.trim() === '' || valuesIn(text) !== valuesIn(english[key]),
    );
    expect(wrong).toEqual([]);
    // "O" is east in German and west in French, so coordinates have the letters of charts and compasses.
    expect(texts).toMatchObject(textsOf(en.directions, 'directions.'));
  },
);
