import { readdirSync, readFileSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { errorText } from '@common/text/errors';
import { build, type InlineConfig, loadEnv } from 'vite';
import { hasElectron } from './programCommand';

interface Part {
  configs: InlineConfig[];
  /** The files and folders that it is made from. */
  sources: string[];
  /** A file that is as old as the beginning of the last build, and says what that was made for. */
  stamp: string;
}

/** The runtime that a build is made for, and the settings that it takes in. */
const PURPOSE = JSON.stringify([
  hasElectron ? 'electron' : 'host',
  ...Object.entries(loadEnv('production', '.')).sort(),
]);
const SHARED = ['common', 'vite.shared.ts', 'package-lock.json'];
const PARTS: Part[] = [
  {
    configs: [
      { configFile: 'vite.core.config.ts' },
      { configFile: 'vite.core.config.ts', mode: 'preload' },
    ],
    // Once Electron's runtime is installed there, it takes the place of the host.
    sources: [...SHARED, 'core', 'host', 'vite.core.config.ts', 'node_modules/electron'],
    stamp: 'build/core.stamp',
  },
  {
    configs: [{ configFile: 'vite.renderer.config.ts' }],
    sources: [...SHARED, 'renderer', 'assets', 'vite.renderer.config.ts'],
    stamp: 'build/renderer.stamp',
  },
];

/** Builds those parts of the program that have changed since they were built last. */
const due = PARTS.filter(({ sources, stamp }) => {
  const built = statSync(stamp, { throwIfNoEntry: false });
  const isAsWanted = built && readFileSync(stamp, 'utf8') === PURPOSE;
  return !isAsWanted || sources.some((source) => changedAt(source) > built.mtimeMs);
});
if (due.length > 0) console.log('Building the program…');
try {
  await Promise.all(due.map(buildPart));
} catch (error) {
  console.error(errorText(error));
  process.exit(1);
}

async function buildPart({ configs, stamp }: Part): Promise<void> {
  const begunAt = new Date();
  await Promise.all(configs.map((config) => build({ ...config, logLevel: 'warn' })));
  writeFileSync(stamp, PURPOSE);
  utimesSync(stamp, begunAt, begunAt);
}

/** The latest change of a file, or of anything in a folder; a folder's own tells of what has gone. */
function changedAt(path: string): number {
  const { mtimeMs } = statSync(path);
  const entries = statSync(path).isDirectory()
    ? readdirSync(path, { recursive: true, encoding: 'utf8' })
    : [];
  return Math.max(mtimeMs, ...entries.map((entry) => statSync(join(path, entry)).mtimeMs));
}
