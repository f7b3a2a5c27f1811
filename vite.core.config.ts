import { globSync } from 'node:fs';
import { join } from 'node:path';
import { defineConfig, type Plugin, type UserConfig } from 'vite';
import { readThirdPartyNotices } from './scripts/assets/thirdPartyNotices.ts';
import { hasElectron } from './scripts/programCommand.ts';
import { alias, rootPath, SHIPPED_PACKAGES } from './vite.shared.ts';

const HOST = join(rootPath, 'host/index.ts');

/** Scripts that run beside each other in Electron's main process, or on Node with the host. */
export function programScripts(input: string[], outDir: string, usesHost = true): UserConfig {
  return {
    root: rootPath,
    resolve: {
      alias: usesHost ? { ...alias, electron: HOST, 'original-fs': 'node:fs' } : alias,
    },
    ssr: { noExternal: true },
    build: {
      ssr: true,
      target: 'node24',
      outDir,
      emptyOutDir: false,
      rolldownOptions: {
        input,
        external: [...SHIPPED_PACKAGES, ...(usesHost ? [] : ['electron', 'original-fs'])],
        output: { entryFileNames: '[name].js', chunkFileNames: '[name].js' },
      },
    },
  };
}

/** What runs in each page before the page's own code: one script, which may require `electron`. */
export function preloadScript(input: string, outDir: string): UserConfig {
  return {
    root: rootPath,
    resolve: { alias },
    ssr: { noExternal: true },
    build: {
      ssr: true,
      target: 'chrome140',
      outDir,
      emptyOutDir: false,
      rolldownOptions: {
        input,
        external: ['electron'],
        output: { format: 'cjs', entryFileNames: '[name].cjs' },
      },
    },
  };
}

/** Puts the licences of others, which the settings show, beside the main script. */
const thirdPartyNotices: Plugin = {
  name: 'third-party-notices',
  generateBundle() {
    const source = JSON.stringify({ entries: readThirdPartyNotices() });
    this.emitFile({ type: 'asset', fileName: 'third-party-notices.json', source });
  },
};

/** Builds the main script and those of the worker threads, or, in the mode `preload`, that one. */
export default defineConfig(({ mode }) => {
  if (mode === 'preload') return preloadScript('core/bridge/preload.ts', 'build/core');
  const workers = globSync('core/**/*Worker.ts', { cwd: rootPath });
  return {
    ...programScripts(['core/main.ts', ...workers], 'build/core', !hasElectron),
    plugins: [thirdPartyNotices],
  };
});
