import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { errorText } from '@common/text/errors';
import { build, type InlineConfig } from 'vite';

interface Part {
  configs: InlineConfig[];
  /** The files and folders that it is made from, and one of the files that it makes. */
  sources: string[];
  product: string;
}

const SHARED = ['common', 'vite.shared.ts', 'package-lock.json'];
const PARTS: Part[] = [
  {
    configs: [
      { configFile: 'vite.core.config.ts' },
      { configFile: 'vite.core.config.ts', mode: 'preload' },
    ],
    sources: [...SHARED, 'core', 'host', 'vite.core.config.ts'],
    product: 'build/core/main.js',
  },
  {
    configs: [{ configFile: 'vite.renderer.config.ts' }],
    sources: [...SHARED, 'renderer', 'vite.renderer.config.ts'],
    product: 'build/renderer/index.html',
  },
];

/** Builds those parts of the program that have changed since they were built last. */
const due = PARTS.filter(({ sources, product }) => {
  const built = statSync(product, { throwIfNoEntry: false });
  return !built || sources.some((source) => changedAt(source) > built.mtimeMs);
});
const configs = due.flatMap((part) => part.configs);
try {
  await Promise.all(configs.map((config) => build({ ...config, logLevel: 'warn' })));
} catch (error) {
  console.error(errorText(error));
  process.exit(1);
}

/** The latest change of a file, or of anything in a folder; a folder's own tells of what has gone. */
function changedAt(path: string): number {
  const { mtimeMs } = statSync(path);
  const entries = statSync(path).isDirectory()
    ? readdirSync(path, { recursive: true, encoding: 'utf8' })
    : [];
  return Math.max(mtimeMs, ...entries.map((entry) => statSync(join(path, entry)).mtimeMs));
}
