/*
 * Checks that escaping and unescaping undo each other, and which entities the way back leaves
 * alone.
 */
import { expect, test } from 'vitest';
import { escapeHtml, unescapeHtml } from './html';

test('escaped text holds no markup and reads back as it was', () => {
  const text = `<a href="x" title='y'>Tom & Jerry &amp; Co</a>`;
  const escaped = escapeHtml(text);
  expect(escaped).toBe(
    '&lt;a href=&quot;x&quot; title=&#39;y&#39;&gt;Tom &amp; Jerry &amp;amp; Co&lt;/a&gt;',
  );
  expect(unescapeHtml(escaped)).toBe(text);
});

// `&amp;lt;` ends as `&lt;`, not as `<`: what a replacement yields is not read again.
test('entities become characters, unknown and impossible ones stay', () => {
  expect(unescapeHtml('&#8364; &#x20aC; &apos; &amp;lt; &nbsp; &#x110000;')).toBe(
    "€ € ' &lt; &nbsp; &#x110000;",
  );
});
