import { resolve } from 'node:path';
import type { PackagePlatform } from './packageOptions';
import { packageProgram } from './packageProgram';
import { runScript } from './steps';

/**
 * Makes the program for others to install, with Electron in it, which is downloaded for that:
 *
 *     node scripts/run.mjs scripts/package.ts [linux|win32|darwin] [x64|arm64]
 *
 * In `build/packages` lie then what pilots download, and the update that `signRelease.ts` signs.
 */
const [platform = process.platform as PackagePlatform, arch = process.arch] = process.argv.slice(
  2,
) as [PackagePlatform?, string?];

process.env.CORVANE_RUNTIME = 'electron';
if (!runScript('build.ts')) process.exit(1);
const { download, update } = await packageProgram(platform, arch, resolve('build/packages'));
console.log(`Wrote ${download}, for pilots to install`);
console.log(`Wrote ${update}, the update`);
