/*
 * Puts real archives and folders through opening, listing and unpacking, and compares what comes
 * back and what lies on the disk. The archives come from the project's own packers or from the
 * 7-Zip program, which also adds links and renames entries where files on a disk could not give
 * the wanted archive. The tests share `folder` and `archives`, which are made anew before each of
 * them, so a test can leave anything below `folder`.
 */
import { execFileSync } from 'node:child_process';
import {
  chmodSync,
  lstatSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createWorkJournal } from '@core/addons/workJournal';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type PackedFiles, packArchive, writeFiles } from '../../../dev/addons/packArchive';
import { rarArchive } from '../../../dev/addons/rarArchive';
import { zipArchive } from '../../../dev/services/zipArchive';
import { type AddonSource, openAddonSource } from './addonSource';
import { createArchives } from './archives';
import { isJunkPath, nameOnDisk, windowsName, withSlashes } from './entryPaths';
import { sevenZipEnv, sevenZipPath } from './sevenZip';

let folder: string;
let archives: ReturnType<typeof createArchives>;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-test-'));
  const journal = createWorkJournal(join(folder, 'work.json'), createTestLogger());
  archives = createArchives(journal);
});
afterEach(() => rmSync(folder, { recursive: true }));

/**
 * Throws the error's code, so a source that should open ends the test with its reason. Tests of
 * sources that should not open call `openAddonSource` themselves.
 */
async function open(path: string): Promise<AddonSource> {
  const opened = await openAddonSource(path);
  if (!opened.ok) throw new Error(opened.error.code);
  return opened.value;
}

/** Deep enough that every way out would still end in the test's own folder. */
const targetDir = () => join(folder, 'a/b/c/target');
/**
 * Links are listed like files, since an entry tells what the link is and not where it leads.
 * Sorting makes the lists comparable, as the order of reading is not the same everywhere.
 */
const filesBelow = (path: string) =>
  readdirSync(path, { recursive: true, withFileTypes: true })
    .filter((entry) => !entry.isDirectory())
    .map((entry) => withSlashes(join(entry.parentPath, entry.name).slice(path.length + 1)))
    .sort();

/**
 * The ways out are: up at once, up by more steps than down, absolute on Unix, absolute on Windows,
 * and `.. `, which Windows takes for `..` because it drops spaces at the end. The last name leads
 * nowhere outside; it is clutter from a Mac, which has to be skipped and counted in the same way.
 */
const EVIL_NAMES = [
  '../evil.txt',
  'Plane/../../evil.txt',
  '/tmp/corvane-evil.txt',
  'C:/evil.txt',
  'Plane/.. /evil.txt',
  'Plane/__MACOSX/y',
];
const GOOD_FILES: PackedFiles = {
  'Plane/-opt.txt': 'o',
  'Plane/@names.txt': '/etc/passwd',
  'Plane/na*me ü.txt': 'n',
  'Plane/name ü.txt': 'm',
  'Plane/How to start?.txt': 'h',
  'Plane/Notes. /aux.txt': 'a',
};

/**
 * Functions rather than paths, because `folder` is not set until a test runs.
 */
const EVIL_ARCHIVES: Record<string, () => string> = {
  zip() {
    const path = join(folder, 'evil.zip');
    const evil = Object.fromEntries(EVIL_NAMES.map((name) => [name, 'evil']));
    writeFileSync(path, zipArchive({ ...evil, ...GOOD_FILES }));
    return path;
  },
  rar() {
    const path = join(folder, 'evil.rar');
    const evil = Object.fromEntries(EVIL_NAMES.map((name) => [name, 'evil']));
    writeFileSync(path, Buffer.concat(rarArchive({ ...evil, ...GOOD_FILES })));
    return path;
  },
  '7z'() {
    // No file on a disk can be called `../evil.txt`, so the entries are packed under plain names
    // and renamed within the archive. `rn` takes pairs of old and new names, which is why both
    // lists are woven into one.
    const harmless = EVIL_NAMES.map((_, index) => `harmless${index}`);
    const evil = Object.fromEntries(harmless.map((name) => [name, 'evil']));
    const path = packArchive(folder, 'evil', { ...evil, ...GOOD_FILES }, { format: '7z' });
    const renames = harmless.flatMap((name, index) => [name, EVIL_NAMES[index] ?? '']);
    execFileSync(sevenZipPath, ['rn', path, ...renames], { env: sevenZipEnv });
    return path;
  },
};

test.each(Object.keys(EVIL_ARCHIVES))(
  'writes nothing outside its folder from %s',
  async (format) => {
    const path = EVIL_ARCHIVES[format]?.() ?? '';
    const result = await archives.extract(await open(path), { targetDir: targetDir() });
    const totalFiles = Object.keys(GOOD_FILES).length;
    // Bad names do not make the whole unpacking fail: of 12 entries, 6 are verified and 6 skipped.
    expect(result).toMatchObject({
      ok: true,
      value: {
        stats: { totalFiles, verifiedFiles: totalFiles, skippedFiles: EVIL_NAMES.length },
      },
    });
    // Looks from `a`, three folders above the target, so a file that had climbed out by a step or
    // two would show up in the list as well.
    expect(filesBelow(join(folder, 'a'))).toEqual(
      Object.keys(GOOD_FILES)
        .map((name) => `b/c/target/${name.split('/').map(nameOnDisk).join('/')}`)
        .sort(),
    );
    // The absolute path would not end below `folder`, so it needs a look of its own; `lstatSync`
    // throws where nothing lies.
    expect(() => lstatSync('/tmp/corvane-evil.txt')).toThrow();
  },
);

test.each(['zip', '7z'])(
  'keeps links of %s archives that stay inside, and no others',
  async (format) => {
    const packed = join(folder, 'packed/Plane');
    mkdirSync(join(packed, 'sub'), { recursive: true });
    mkdirSync(join(folder, 'outside'));
    writeFileSync(join(packed, 'lib.so.1'), 'lib');
    symlinkSync('lib.so.1', join(packed, 'lib.so'));
    // Three steps up, while a link in `Plane` has only one folder above it within the target.
    symlinkSync('../../../outside', join(packed, 'out'));
    symlinkSync(join(folder, 'outside'), join(packed, 'absolute'));
    symlinkSync('nowhere', join(packed, 'broken'));
    // Out of the folder that it is unpacked into, and back.
    symlinkSync('../../any/Plane/lib.so.1', join(packed, 'back'));
    const path = join(folder, `links.${format}`);
    // `-snl` stores links as links; without it the archive would hold what they lead to.
    execFileSync(sevenZipPath, ['a', '-snl', path, '.'], { cwd: join(folder, 'packed') });
    // A file that would be written through the link, and in its place lands in a folder of that name.
    const harmless = format === '7z' ? ['Plane/out/evil.txt'] : [];
    // A disk can't hold a link and a folder that are both called `out`, so the file is packed from
    // `out2` and renamed in the archive.
    if (format === '7z') {
      mkdirSync(join(folder, 'more/Plane/out2'), { recursive: true });
      writeFileSync(join(folder, 'more/Plane/out2/evil.txt'), 'evil');
      execFileSync(sevenZipPath, ['a', path, '.'], { cwd: join(folder, 'more') });
      execFileSync(sevenZipPath, ['rn', path, 'Plane/out2/evil.txt', 'Plane/out/evil.txt']);
    }

    // The archive has no lock, so a password must change nothing. It also names the target folder:
    // in the second round that is `any`, where `back` really ends at a file inside and can only be
    // told by its own text.
    for (const password of [null, 'any']) {
      const target = join(targetDir(), String(password));
      const result = await archives.extract(await open(path), { targetDir: target, password });
      const kept = ['Plane/lib.so', 'Plane/lib.so.1', ...harmless];
      expect(result).toMatchObject({ value: { stats: { verifiedFiles: kept.length } } });
      expect(filesBelow(target)).toEqual(kept);
      expect(readFileSync(join(target, 'Plane/lib.so'), 'utf8')).toBe('lib');
    }
    expect(readdirSync(join(folder, 'outside'))).toEqual([]);
  },
);

test('opens a split archive by any of its parts, and names the one that is missing', async () => {
  const files = { 'Plane/a.acf': 'x'.repeat(900) };
  const first = packArchive(folder, 'Plane', files, { format: 'rar', volumeBytes: 300 });
  const third = join(folder, 'Plane.part3.rar');
  // Whichever part was chosen, `readPath` is the first one and the volumes are in order, so both
  // sources are equal.
  expect(await open(third)).toEqual(await open(first));
  // The parts are looked for from 1 up to the highest one known, here 3, so the gap at 2 is
  // noticed.
  renameSync(join(folder, 'Plane.part2.rar'), join(folder, 'away'));
  expect(await openAddonSource(third)).toEqual({
    ok: false,
    error: { code: 'MISSING_VOLUME', path: third, missing: 'Plane.part2.rar' },
  });

  // In sets with `.r00` the first part ends in `.rar`, and that one is looked for before the
  // numbered ones.
  writeFileSync(join(folder, 'Old.r00'), '');
  expect(await openAddonSource(join(folder, 'Old.r00'))).toMatchObject({
    error: { missing: 'Old.rar' },
  });
  // Turned down by its kind before any other part is looked for, so no missing volume is reported.
  writeFileSync(join(folder, 'Old.z01'), '');
  expect(await openAddonSource(join(folder, 'Old.z01'))).toMatchObject({
    error: { code: 'UNSUPPORTED_FORMAT' },
  });
});

test.each([
  ['zip', {}],
  ['zip', { volumeBytes: 200 }],
  ['7z', {}],
  ['7z', { hidesNames: true }],
  ['rar', {}],
  ['rar', { hidesNames: true }],
] as const)('asks for the password of a locked %s archive %j', async (format, options) => {
  const files = { 'Plane/Größe.acf': 'x'.repeat(500) };
  const locked = { format, password: 'secret', ...options };
  const source = await open(packArchive(folder, 'locked', files, locked));
  // All three attempts unpack into the same target, so whatever a failed one leaves there must not
  // hinder the next.
  const extractWith = async (password: string | null) => {
    const result = await archives.extract(source, { targetDir: targetDir(), password });
    return result.ok ? result.value.extractedFiles : result.error.code;
  };
  expect(await extractWith(null)).toBe('PASSWORD_REQUIRED');
  expect(await extractWith('wrong')).toBe('INVALID_PASSWORD');
  expect(await extractWith('secret')).toEqual(Object.keys(files));
});

test('unpacks what only Windows packs so', async () => {
  const content = 'A line of an object file\n'.repeat(400);
  packArchive(folder, 'large', { 'Plane/large.obj': content }, { format: 'folder' });
  const path = join(folder, 'large.zip');
  // Windows uses Deflate64 for large files, and Node's zlib can't unpack it. The 10,000 bytes of
  // repeated text make sure that there is something to compress.
  execFileSync(sevenZipPath, ['a', '-mm=Deflate64', path, '.'], { cwd: join(folder, 'large') });
  const result = await archives.extract(await open(path), { targetDir: targetDir() });
  expect(result).toMatchObject({ value: { stats: { verifiedFiles: 1, failedFiles: 0 } } });
  expect(readFileSync(join(targetDir(), 'Plane/large.obj'), 'utf8')).toBe(content);
});

test.skipIf(process.platform === 'win32').each(['zip', '7z', 'rar'] as const)(
  'programs that a plugin brings in a %s archive can be started',
  async (format) => {
    const packed = join(folder, 'packed');
    const files = { 'Radio/helper': '#!/bin/sh', 'Radio/readme.txt': '' };
    // 7-Zip can't write RAR, so there the packer gets the files itself. The other archives start
    // without files, and 7-Zip adds those from the disk together with the mode that `chmodSync`
    // gave them.
    const path = packArchive(folder, 'radio', format === 'rar' ? files : {}, { format });
    writeFiles(packed, files);
    chmodSync(join(packed, 'Radio/helper'), 0o755);
    if (format !== 'rar') execFileSync(sevenZipPath, ['a', path, '.'], { cwd: packed });
    await archives.extract(await open(path), { targetDir: targetDir() });
    // 0o100 is the owner's right to run a file. The readme is checked too, as marking everything
    // as a program would be wrong.
    const canRun = (name: string) => (lstatSync(join(targetDir(), name)).mode & 0o100) !== 0;
    expect(['Radio/helper', 'Radio/readme.txt'].map(canRun)).toEqual([true, false]);
  },
);

test('unpacks folders that are marked as read-only', async () => {
  const packed = join(folder, 'packed');
  writeFiles(packed, { 'Plane/objects/wing.obj': 'wing' });
  // Without the right to write, no file can be put into the folder, so its mode must not get in
  // the way of unpacking `wing.obj`.
  chmodSync(join(packed, 'Plane/objects'), 0o555);
  const path = join(folder, 'marked.7z');
  execFileSync(sevenZipPath, ['a', path, '.'], { cwd: packed });
  // Given back so that `afterEach` can delete what the folder holds.
  chmodSync(join(packed, 'Plane/objects'), 0o755);
  expect(await archives.extract(await open(path), { targetDir: targetDir() })).toMatchObject({
    value: { extractedFiles: ['Plane/objects/wing.obj'], stats: { skippedFiles: 0 } },
  });
});

test('reads names that a Mac has packed, and those of older character sets', async () => {
  const marked = zipArchive({ 'Plane/München.png': 'mac', 'Plane/K?ln.png': 'old' });
  // The version needed for unpacking, then the flags, low byte first. The flag 0x0800 says that
  // names are UTF-8; with it gone, a reader has to judge by the bytes of the name.
  const [isUtf8, isAnything] = ['\x14\0\0\x08', '\x14\0\0\0'];
  const unmarked = marked.toString('latin1').replaceAll(isUtf8, isAnything);
  const path = join(folder, 'names.zip');
  // One byte takes the place of one, so the lengths and offsets in the archive stay right; latin1
  // keeps every byte as one character on the way. 0x94 is `ö` in the old DOS character set, and
  // alone it is no valid UTF-8.
  writeFileSync(path, unmarked.replaceAll('K?ln', 'K\x94ln'), 'latin1');
  await archives.extract(await open(path), { targetDir: targetDir() });
  expect(filesBelow(targetDir())).toEqual(['Plane/Köln.png', 'Plane/München.png']);
});

// Forbidden and control characters become `_`, and so does each dot or space at the end: `v1. .`
// gets three. Device names get a `_` in front, even with an ending or a space after them. `PRN.`
// needs none, since its changed dot already makes it another name, and `auxiliary` only begins
// like one.
test.each([
  ['How to start?.txt', 'How to start_.txt'],
  ['a"b<c>d|e*f:g\x01.txt', 'a_b_c_d_e_f_g_.txt'],
  ['v1. .', 'v1___'],
  [' Größe 飞机.txt', ' Größe 飞机.txt'],
  ['NUL.tar.gz', '_NUL.tar.gz'],
  ['com1 .txt', '_com1 .txt'],
  ['PRN.', 'PRN_'],
  ['auxiliary.obj', 'auxiliary.obj'],
])('calls %j on Windows as 7-Zip does there', (name, onWindows) => {
  expect(windowsName(name)).toBe(onWindows);
});

/** Files of such names can only be packed as RAR on Windows. */
const MAC_FORMATS =
  process.platform === 'win32' ? ['rar' as const] : (['zip', '7z', 'rar'] as const);

test.each(MAC_FORMATS)(
  'passes over the file in which Macs keep a picture of a folder, in a %s archive',
  async (format) => {
    const files = { 'Plane/Icon\r': '', 'Plane/readme.txt': '' };
    const listed = await archives.list(await open(packArchive(folder, 'mac', files, { format })));
    // Folders may be listed along with the files, so they are left out. A failed listing gives an
    // empty list, which the comparison then rejects.
    const found = listed.ok ? listed.value.filter(({ isDirectory }) => !isDirectory) : [];
    expect(found.map(({ path }) => path).filter((path) => !isJunkPath(path))).toEqual([
      'Plane/readme.txt',
    ]);
  },
);

test('copies a folder however deep it is, and names one that it can not read', async () => {
  // 210 characters of folders come before the file's name.
  const deep = `${'deeper/'.repeat(30)}wing.obj`;
  const path = packArchive(folder, 'deep', { [`Plane/${deep}`]: '' }, { format: 'folder' });
  const source = await open(path);
  // `internalRoot` is cut off the paths, so the copy begins with `deeper/` and not with `Plane/`.
  const copy = () => archives.extract(source, { targetDir: targetDir(), internalRoot: 'Plane/' });
  expect(await copy()).toMatchObject({ value: { extractedFiles: [deep] } });
  rmSync(path, { recursive: true });
  expect(await archives.list(source, null)).toMatchObject({
    error: { code: 'SCAN_FAILED', reason: expect.stringContaining(path) },
  });
});

test('says which file is damaged in the archive', async () => {
  const archive = zipArchive({ 'Plane/bad.txt': 'bad', 'Plane/good.txt': 'good' });
  // The checksum of the first file, in the list at the end.
  archive.writeUInt32LE(1, archive.indexOf('504b0102', 0, 'hex') + 16);
  writeFileSync(join(folder, 'damaged.zip'), archive);
  const source = await open(join(folder, 'damaged.zip'));
  // One damaged file makes the whole unpacking fail, although `good.txt` is sound.
  expect(await archives.extract(source, { targetDir: targetDir() })).toMatchObject({
    error: { code: 'EXTRACTION_FAILED', reason: expect.stringContaining('Plane/bad.txt') },
  });
});

test('reads a single small file, and refuses a large one', async () => {
  const files = { 'Plane/large.txt': 'x'.repeat(300 * 1024), 'Plane/small.txt': 'small' };
  // The ZIP entry is unpacked before it is read, the file in the folder is read in place; both
  // have to give the same answers.
  for (const format of ['zip', 'folder'] as const) {
    const source = await open(packArchive(folder, 'read', files, { format }));
    expect(await archives.readEntry(source, 'Plane/small.txt')).toEqual({
      ok: true,
      value: Buffer.from('small'),
    });
    expect(await archives.readEntry(source, 'Plane/large.txt')).toEqual({
      ok: false,
      error: { code: 'SIZE_EXCEEDED', size: 307_200, limit: 262_144 },
    });
    // For a folder this would lead to a file beside it, for a ZIP it is just a name that no entry
    // has.
    expect(await archives.readEntry(source, '../work.json')).toMatchObject({ ok: false });
  }
});
