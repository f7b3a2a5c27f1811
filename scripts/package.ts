import { spawnSync } from 'node:child_process';
import { chmodSync, copyFileSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { packager } from '@electron/packager';
import { desktopEntry, type PackagePlatform, packageOptions } from './packageOptions';
import { ELECTRON_SWITCHES } from './programCommand';
import { runScript } from './steps';

/**
 * Makes the program for others to install, with Electron in it, which is downloaded for that:
 *
 *     node scripts/run.mjs scripts/package.ts [linux|win32|darwin] [x64|arm64]
 *
 * The archive in `build/packages` holds the program's folder, and is what `signRelease.ts` signs.
 */
const [platform = process.platform as PackagePlatform, arch = process.arch] = process.argv.slice(
  2,
) as [PackagePlatform?, string?];
const out = resolve('build/packages');
const { version } = JSON.parse(readFileSync('package.json', 'utf8')) as { version: string };

process.env.CORVANE_RUNTIME = 'electron';
if (!runScript('build.ts')) process.exit(1);
const [folder] = await packager(packageOptions(platform, arch, out));
if (!folder) throw new Error(`Nothing was packaged for ${platform}-${arch}`);
if (platform === 'linux') {
  // The packager leaves the folder to whoever made it.
  chmodSync(folder, 0o755);
  mkdirSync(join(folder, 'share'), { recursive: true });
  writeFileSync(join(folder, 'share', 'corvane.desktop'), desktopEntry(ELECTRON_SWITCHES.linux));
  copyFileSync('assets/icon.png', join(folder, 'share', 'corvane.png'));
}

const archive = join(out, `corvane-${version}-${platform}-${arch}.tar.gz`);
const program = platform === 'darwin' ? join(folder, 'Corvane.app') : folder;
const { status } = spawnSync('tar', ['-czf', archive, '-C', program, '.'], { stdio: 'inherit' });
if (status !== 0) process.exit(1);
console.log(`Wrote ${archive}`);
