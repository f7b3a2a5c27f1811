/*
 * Runs the shortcut reader on small link files written to a temporary folder, and checks the
 * target path or the reason why there is none. One folder serves all the tests and is removed
 * after the last, so each case writes under a name of its own.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, describe, expect, it } from 'vitest';
import { resolveShortcut, resolveShortcutSync } from './shortcut';
import { shellLink } from './testShortcut';

describe('resolveShortcut', () => {
  const folder = mkdtempSync(join(tmpdir(), 'corvane-shortcut-'));
  afterAll(() => rmSync(folder, { recursive: true, force: true }));

  const write = (name: string, content: Buffer | string) => {
    writeFileSync(join(folder, name), content);
    return join(folder, name);
  };

  it('reads the target in either encoding', async () => {
    // The upper-case ending must count too. Base and suffix are joined with nothing between them,
    // so the base brings its own backslash.
    const path = write('Munich.LNK', shellLink('D:\\Szenerie\\', 'München ✈', true));
    expect(await resolveShortcut(path)).toEqual({
      ok: true,
      targetPath: 'D:\\Szenerie\\München ✈',
    });
    const old = write('old.lnk', shellLink('C:\\Pläne', '', false));
    expect(resolveShortcutSync(old)).toEqual({ ok: true, targetPath: 'C:\\Pläne' });
  });

  // Cut to 90 bytes, the link keeps its header of 76, the item list of 5 and 9 bytes of LinkInfo.
  // The flags at offset 8 need 12, so reading them throws.
  it.each([
    ['plain.txt', 'x', 'not-lnk'],
    ['rubbish.lnk', 'rubbish', 'parse-error'],
    ['short.lnk', shellLink('C:\\Scenery', '', true).subarray(0, 90), 'parse-error'],
    ['empty.lnk', shellLink('', '', true), 'no-target'],
  ])('tells why %s leads nowhere', async (name, content, reason) => {
    expect(await resolveShortcut(write(name, content))).toMatchObject({ ok: false, reason });
  });

  it('reports a file that is not there', async () => {
    const answer = await resolveShortcut(join(folder, 'missing.lnk'));
    expect(answer).toMatchObject({ ok: false, reason: 'io-error' });
  });
});
