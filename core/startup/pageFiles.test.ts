/*
 * Asks for files in a temporary folder and checks status, type and policy of each answer, refusals
 * included.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { servePageFile } from './pageFiles';

let root: string;
let pages: string;

beforeAll(() => {
  root = mkdtempSync(join(tmpdir(), 'pages-'));
  pages = join(root, 'renderer');
  mkdirSync(pages);
  writeFileSync(join(pages, 'index.html'), '<p>');
  // Lies beside the served folder, where a path that climbs out would find it.
  writeFileSync(join(root, 'secret.json'), '{}');
});
afterAll(() => rmSync(root, { recursive: true }));

// `%2f` is no separator to the URL parser, so `..` survives until decoding and leads out: 403.
// `%00` decodes, but can't be read. `%ff` is no valid UTF-8 and fails to decode.
test.each([
  ['index.html?view=flight-strip', 200, 'text/html; charset=utf-8'],
  ['missing.js', 404, null],
  ['%00', 404, null],
  ['..%2fsecret.json', 403, null],
  ['%ff', 400, null],
])('answers %s with %i, always under the content policy', async (file, status, type) => {
  const response = await servePageFile(pages, `app://corvane/${file}`);
  expect(response.status).toBe(status);
  expect(response.headers.get('content-type')).toBe(type);
  expect(response.headers.get('content-security-policy')).toMatch(
    /^default-src 'self'; script-src/,
  );
});
