/*
 * Takes the update manager through whole updates: a local server hands out a signed package, the
 * manager checks and downloads it, and a separate process puts it in the place of a program that
 * is really a shell script. Before each test a new folder gets version 1.5.0 as installed, 1.6.0
 * as new and a package made of the latter. A test then goes through publish, check, download and
 * endProgram in that order. The replacement goes on after endProgram has returned, so its outcome
 * is polled for in the files.
 */
import { execFileSync } from 'node:child_process';
import { generateKeyPairSync } from 'node:crypto';
import { once } from 'node:events';
import {
  chmodSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import files from 'node:fs/promises';
import { createServer, type Server } from 'node:http';
import { stripTypeScriptTypes } from 'node:module';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { delimiter, join, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { createTestLogger } from '@core/logging/testLogger';
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';
import { holdProgram } from './programLock';
import { publicKeyText, type Release, signRelease } from './release';
import { createUpdateManager, type Update, type UpdateManagerDeps } from './updateManager';

/**
 * Serves twice: it is part of what gets signed, and it names the feed's JSON file.
 */
const CHANNEL = 'linux-x64';
const PACKAGE = 'corvane-1.6.0.tar.gz';
const REPLACE_SCRIPT = resolve(import.meta.dirname, 'replaceProgramWorker.ts');
const feed = { channel: CHANNEL, allowDowngrade: false };
/**
 * Managers get only this pair's public half, so whatever the other pair signs must fail the
 * signature check.
 */
const publisher = createKeys();
const stranger = createKeys();

let folder: string;
let server: Server;
let address: string;
/**
 * A function, because folder is a different one in each test.
 */
const inFolder = (...path: string[]) => join(folder, ...path);

beforeAll(async () => {
  // One server lasts for all tests, but it looks up folder at each request and so serves the feed
  // of the test that is running.
  server = createServer(({ url = '' }, response) => {
    const file = inFolder('feed', url);
    if (existsSync(file)) response.end(readFileSync(file));
    else response.writeHead(404).end();
  });
  // Port 0 has the system choose a free port, which can be read only once the server listens.
  await once(server.listen(0, '127.0.0.1'), 'listening');
  address = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => void server.close());

beforeEach(() => {
  // The space and the letters beyond ASCII are there to break any step that quotes or encodes
  // paths badly; makeTarStrict makes tar refuse such letters.
  folder = mkdtempSync(join(tmpdir(), 'Łukasz 山田-'));
  // As npm leaves one wherever it was tried out.
  writeFileSync(inFolder('package.json'), '{ "type": "commonjs" }');
  // The worker is TypeScript, so its types are stripped before Node runs it. Beside the
  // package.json above, Node takes a .js file for CommonJS, while this one uses import and
  // top-level await, so it would fail if it were run as it lies here.
  writeFileSync(inFolder('replace.js'), stripTypeScriptTypes(readFileSync(REPLACE_SCRIPT, 'utf8')));
  writeProgram('installed', '1.5.0');
  writeProgram('new', '1.6.0');
  mkdirSync(inFolder('feed'));
  // Comes before the package is made, so this test's own call goes through the strict tar too.
  // That call passes relative names and sets cwd, which keeps the folder's letters out of the
  // arguments.
  makeTarStrict();
  execFileSync('tar', ['-czf', join('feed', PACKAGE), '-C', 'new', '.'], { cwd: folder });
});
afterEach(() => {
  vi.unstubAllEnvs();
  rmSync(folder, { recursive: true });
});

/** That of Windows takes letters which the system's old character set lacks for others. */
function makeTarStrict(): void {
  // Exits with 1 when an argument holds anything but printable ASCII. Otherwise it puts the former
  // PATH back before exec, as tar would find this very script again and call itself without end.
  const script = `#!/bin/sh
if printf %s "$*" | LC_ALL=C grep -q '[^ -~]'; then exit 1; fi
PATH='${process.env.PATH}'
exec tar "$@"
`;
  mkdirSync(inFolder('bin'));
  writeFileSync(inFolder('bin/tar'), script, { mode: 0o755 });
  vi.stubEnv('PATH', `${inFolder('bin')}${delimiter}${process.env.PATH}`);
}

function createKeys() {
  const { privateKey } = generateKeyPairSync('ed25519', {
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
    publicKeyEncoding: { type: 'spki', format: 'pem' },
  });
  return { privateKey, publicKey: publicKeyText(privateKey) };
}

/** A program that runs scripts for whoever asks, and else notes that it was started. */
function writeProgram(name: string, version: string): void {
  mkdirSync(inFolder(name, 'resources'), { recursive: true });
  writeFileSync(inFolder(name, 'resources', 'version'), version);
  writeFileSync(inFolder(name, 'resources', 'app.asar'), `${version} of everything`);
  // Unless told otherwise, Electron takes an archive for a folder, and fails to copy it.
  const program = `#!/bin/sh
if [ "$ELECTRON_RUN_AS_NODE" ]; then
  [ "$ELECTRON_NO_ASAR" ] && exec "${process.execPath}" "$@"
  exit 1
fi
[ "$ELECTRON_NO_ASAR" ] || echo "$@" > started
`;
  // The script writes started into its working folder, so the file turns up among the installed
  // ones only if the program was restarted from there. It writes nothing when ELECTRON_NO_ASAR is
  // still set, so a restart that passes the worker's environment on shows as a missing file.
  writeFileSync(inFolder(name, 'corvane'), program);
  chmodSync(inFolder(name, 'corvane'), 0o755);
}

/**
 * A changed version is signed as given, so the release stays valid. Another field in change would
 * be put over the signed release and no longer match it. The file is named after CHANNEL even when
 * another channel was signed, so that the manager finds it and has to judge the signature.
 */
async function publish(change: Partial<Release> = {}, signer = publisher, channel = CHANNEL) {
  const { privateKey } = signer;
  const packageFile = inFolder('feed', PACKAGE);
  const version = change.version ?? '1.6.0';
  const release = await signRelease({ packageFile, channel, version, privateKey });
  writeFileSync(inFolder('feed', `${CHANNEL}.json`), JSON.stringify({ ...release, ...change }));
}

/**
 * fetch is a function and couldn't be written as JSON, which is how endProgram hands this object
 * to another process. It and the logger are therefore added in createManager.
 */
function managerDeps(): Omit<UpdateManagerDeps, 'fetch' | 'logger'> {
  return {
    address,
    program: { folder: inFolder('installed'), executable: 'corvane' },
    installedVersion: '1.5.0',
    publicKey: publisher.publicKey,
    folder: inFolder('updates'),
    replaceScript: inFolder('replace.js'),
    lockFile: inFolder('program-lock'),
    switches: ['--no-sandbox', '--xp-arg=two words'],
  };
}

function createManager(change: Partial<UpdateManagerDeps> = {}, allowDowngrade = false) {
  const logger = createTestLogger();
  const deps = { ...managerDeps(), fetch, logger, ...change };
  return { logger, ...createUpdateManager({ ...feed, allowDowngrade }, deps) };
}

async function findUpdate({ check }: ReturnType<typeof createManager>): Promise<Update> {
  const update = await check();
  if (!update) throw new Error('no update was found');
  return update;
}

/** Runs a program that has a downloaded update installed after its own end. */
function endProgram({ restarts = false, env = {} } = {}): void {
  // This process ends right after applyAfterExit, and its end is what the worker waits for, since
  // the worker's standard input closes with it. execFileSync returns at that point, with the
  // replacement still to come.
  const script = `
    import { createUpdateManager } from '@core/updates/packages/updateManager';
    createUpdateManager(${JSON.stringify(feed)}, ${JSON.stringify(managerDeps())})
      .applyAfterExit({ restarts: ${restarts} });`;
  const hooks = pathToFileURL(resolve('dev/source/aliases.mjs')).href;
  execFileSync(process.execPath, ['--import', hooks, '--input-type=module', '--eval', script], {
    cwd: resolve('.'),
    env: { ...process.env, ...env },
  });
}

/** Has Node fail to move what matches, as Windows does with files in use, and not wait for better. */
function blockMoves(pattern: string): string {
  // syncBuiltinESMExports carries the changed functions over to named imports, which is how the
  // worker gets rename and its sleep. The sleep is cut to nothing because a blocked move is
  // retried 40 times at 250 ms, which would take ten seconds.
  const hook = `
    import files from 'node:fs/promises';
    import timers from 'node:timers/promises';
    import { syncBuiltinESMExports } from 'node:module';
    const { rename } = files;
    files.rename = async (from, to) => {
      if (from.match(${JSON.stringify(pattern)})) throw new Error('in use');
      return rename(from, to);
    };
    timers.setTimeout = async () => undefined;
    syncBuiltinESMExports();`;
  // NODE_OPTIONS is split at spaces, so the script has to be encoded. Being an environment
  // variable, it can pass from the ended program on to the worker that it starts.
  return `--import=data:text/javascript,${encodeURIComponent(hook)}`;
}

const installedVersion = () => readFileSync(inFolder('installed/resources/version'), 'utf8');
const installedEntries = () => readdirSync(inFolder('installed')).sort();

async function failedReplacement(): Promise<string> {
  const file = inFolder('updates/failure.txt');
  // An empty text counts as not there yet, which covers the moment between the file's creation and
  // its content.
  return vi.waitUntil(() => existsSync(file) && readFileSync(file, 'utf8'), 10_000);
}

// The installed program is a shell script, which Windows can't start as an executable.
describe.runIf(process.platform !== 'win32')('an update', () => {
  test('takes the place of the program after its end, and of nothing else', async () => {
    // Not among the new version's entries, so the worker, which goes through those names only, has
    // to leave it where it is.
    writeFileSync(inFolder('installed', 'notes.txt'), "the pilot's own");
    await publish();
    const manager = createManager();
    await manager.download(await findUpdate(manager));
    // The download only prepares the new version; the installed files stay as they are until the
    // program has ended.
    expect(installedVersion()).toBe('1.5.0');

    endProgram({ restarts: true });
    await vi.waitFor(() => expect(existsSync(inFolder('installed/started'))).toBe(true), 10_000);
    // The worker restarts the program before it removes its .new folder, so started can be there
    // while that is still being cleared away. Hence the entries are polled as well.
    await vi.waitFor(() =>
      expect(installedEntries()).toEqual(['corvane', 'notes.txt', 'resources', 'started']),
    );
    expect(installedVersion()).toBe('1.6.0');
    expect(readFileSync(inFolder('installed/started'), 'utf8')) //
      .toBe('--no-sandbox --xp-arg=two words\n');
    expect(existsSync(inFolder('updates/failure.txt'))).toBe(false);
  });

  test('that cannot be put in place leaves the old program, and says so the next time', async () => {
    await publish();
    const manager = createManager();
    await manager.download(await findUpdate(manager));
    rmSync(inFolder('installed'), { recursive: true });
    // With a plain file in the folder's place, the worker can't create .new inside it and fails
    // while copying, before it takes the lock or moves anything.
    writeFileSync(inFolder('installed'), 'no folder');

    endProgram();
    await failedReplacement();
    await manager.check();
    expect(manager.logger.lines[0]).toContain('The last update was not installed: "Error: ENOTDIR');
  });

  test('waits for another end when the program was started again meanwhile', async () => {
    await publish();
    const manager = createManager();
    await manager.download(await findUpdate(manager));
    // The test process itself plays the program that was started again. While it holds the lock,
    // the worker can't begin its exclusive transaction and gives up before it moves a file.
    expect(holdProgram(managerDeps().lockFile)).toBe(true);
    endProgram();
    expect(await failedReplacement()).toContain('locked');
    expect(installedVersion()).toBe('1.5.0');
    // The new version was already copied into .new when the lock failed, and the worker removes
    // that only after it has written failure.txt, so this has to wait.
    await vi.waitFor(() => expect(installedEntries()).toEqual(['corvane', 'resources']));
  });

  test('that fails half way leaves the old version whole, also where that is in use', async () => {
    await publish();
    const manager = createManager();
    await manager.download(await findUpdate(manager));
    // The first pattern stops the replacement at resources. The second keeps a corvane that was
    // already moved aside from being renamed back, so the worker has to fall back on copying it.
    endProgram({ env: { NODE_OPTIONS: blockMoves('new/resources$|old-[0-9]+/corvane$') } });
    // The bare cause shows that everything could be put back: had a restore failed too, the worker
    // would have joined the messages with semicolons.
    expect(await failedReplacement()).toBe('Error: in use');
    await vi.waitFor(() => expect(installedEntries()).toEqual(['corvane', 'resources']));
    expect(installedVersion()).toBe('1.5.0');
    // Both versions have the same script, so this proves that the file is complete again, while
    // the version file above tells which version stands there.
    expect(readFileSync(inFolder('installed/corvane'))).toEqual(
      readFileSync(inFolder('new/corvane')),
    );
  });
});

// The first four differ from what was signed in key, channel, version or hash, and so fail at the
// signature. The last three leave the release as signed and change the package's bytes, which only
// its size or hash can give away.
test.each<[string, () => Promise<void>, RegExp]>([
  ['of a stranger', () => publish({}, stranger), /signature/],
  ['for another kind of machine', () => publish({}, publisher, 'darwin-arm64'), /signature/],
  ['under another version', async () => publishAs({ version: '1.7.0' }), /signature/],
  ['with another hash', async () => publishAs({ sha256: '0'.repeat(64) }), /signature/],
  ['that was changed', () => damage((bytes) => bytes.fill(0, 40, 41)), /damaged/],
  ['that was cut short', () => damage((bytes) => bytes.subarray(1)), /damaged/],
  ['that goes on', () => damage((bytes) => Buffer.concat([bytes, bytes])), /damaged/],
])(
  'a package %s is a failed download, and leaves nothing behind',
  async (_package, prepare, reason) => {
    await prepare();
    const manager = createManager();
    await expect(manager.download(await findUpdate(manager))).rejects.toThrow(reason);
    expect(existsSync(inFolder('updates'))).toBe(false);
  },
);

test('a package that another program holds once it is unpacked is no failed download', async () => {
  await publish();
  const manager = createManager();
  const update = await findUpdate(manager);
  // Makes just the first removal fail. The single call counted below shows that the download
  // removes once, and the unpacked program must be there in spite of the failure.
  const remove = vi.spyOn(files, 'rm').mockRejectedValueOnce(new Error('in use'));
  await manager.download(update);
  expect(remove).toHaveBeenCalledOnce();
  expect(existsSync(inFolder('updates/program/corvane'))).toBe(true);
});

/** Changes what was signed. */
async function publishAs(change: Partial<Release>): Promise<void> {
  // Signs the release first and changes it afterwards, so the signature still speaks for the old
  // values. Passing a version to publish would sign the new one instead.
  await publish();
  const file = inFolder('feed', `${CHANNEL}.json`);
  writeFileSync(file, JSON.stringify({ ...JSON.parse(readFileSync(file, 'utf8')), ...change }));
}

async function damage(change: (bytes: Buffer) => Buffer): Promise<void> {
  // Publishing comes first, so that size, hash and signature describe the whole package and not
  // the damaged one.
  await publish();
  const file = inFolder('feed', PACKAGE);
  writeFileSync(file, change(readFileSync(file)));
}

// The step from rc.2 to rc.10 needs the numbers compared as numbers, since as text 10 comes before
// 2. An equal version is no offer even with downgrades allowed, and the last two rows differ in
// nothing but that switch.
test.each([
  ['1.5.0', '1.6.0', false, 'update'],
  ['1.6.0-rc.2', '1.6.0-rc.10', false, 'update'],
  ['1.6.0-rc.2', '1.6.0', false, 'update'],
  ['1.6.0', '1.6.0', true, 'nothing'],
  ['1.6.0-rc.1', '1.5.0', false, 'nothing'],
  ['1.6.0-rc.1', '1.5.0', true, 'downgrade'],
])('%s is offered %s (downgrades %s): %s', async (installedVersion, version, downgrades, offer) => {
  // Signed under the version of the row, so that a row without an offer is due to the comparison
  // of versions and not to a bad signature.
  await publish({ version });
  const update = await createManager({ installedVersion }, downgrades).check();
  expect(update ? (update.isDowngrade ? 'downgrade' : 'update') : 'nothing').toBe(offer);
});

test('a feed that is missing, unreadable or out of reach says which', async () => {
  // This test publishes nothing, so the feed folder holds only the package and the server answers
  // 404 for the JSON file.
  await expect(createManager().check()).rejects.toMatchObject({ cause: 'HTTP 404' });
  writeFileSync(inFolder('feed', `${CHANNEL}.json`), '<html>');
  await expect(createManager().check()).rejects.toThrow('no readable release');
  // Nothing is expected to listen on port 1, so the request fails before there is any HTTP status
  // to report.
  await expect(createManager({ address: 'http://127.0.0.1:1' }).check()) //
    .rejects.toThrow('connection');
});
