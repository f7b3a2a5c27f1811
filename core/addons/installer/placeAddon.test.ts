import { existsSync, mkdtempSync, readdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { writeFiles } from '../../../dev/addons/packArchive';
import { createPlacement } from './placeAddon';

const OTHER_VOLUME = '/dev/shm';

test.skipIf(!existsSync(OTHER_VOLUME))(
  'replaces files behind a link to another drive, and takes that back',
  async () => {
    const folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
    const drive = mkdtempSync(join(OTHER_VOLUME, 'corvane-test-'));
    try {
      const [staging, target] = [join(folder, 'staging'), join(folder, 'Tern')];
      writeFiles(staging, {
        'new/liveries/Blue/icon.png': 'new',
        'new/liveries/Green/icon.png': '',
      });
      writeFiles(target, { 'Tern.acf': '' });
      writeFiles(drive, { 'Blue/icon.png': 'old', 'Red/icon.png': '' });
      symlinkSync(drive, join(target, 'liveries'));
      const icon = () => readFileSync(join(drive, 'Blue/icon.png'), 'utf8');

      const aside = join(target, 'aside');
      const placement = createPlacement({
        staging,
        target,
        aside,
        replaces: 'files',
        backup: null,
        settings: [],
        isSettled: false,
      });
      await placement.run();
      expect(icon()).toBe('new');
      expect(readdirSync(drive).sort()).toEqual(['Blue', 'Green', 'Red']);
      await placement.undo();
      expect(icon()).toBe('old');
      expect(readdirSync(drive).sort()).toEqual(['Blue', 'Red']);
      expect(readdirSync(join(drive, 'Blue'))).toEqual(['icon.png']);
    } finally {
      for (const path of [folder, drive]) rmSync(path, { recursive: true });
    }
  },
);
