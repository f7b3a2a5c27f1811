import { existsSync } from 'node:fs';
import { registerHooks } from 'node:module';
import { fileURLToPath, pathToFileURL } from 'node:url';

// Node runs the TypeScript sources as they are, once it finds them: it knows neither the import
// names of the three parts nor paths without an ending, which the build and the tests resolve.

const root = new URL('../../', import.meta.url);
/** @type {Record<string, string>} */
const FOLDERS = { '@common/': 'common/', '@core/': 'core/', '@app/': 'renderer/main_window/' };

registerHooks({
  resolve(specifier, context, nextResolve) {
    if (specifier === 'original-fs') return nextResolve('node:fs', context);
    const path = sourcePath(specifier, context.parentURL);
    const found = path && ['.ts', '.tsx', '/index.ts'].find((end) => existsSync(path + end));
    return nextResolve(found ? pathToFileURL(path + found).href : specifier, context);
  },
});

/**
 * @param {string} specifier
 * @param {string} [parentUrl]
 */
function sourcePath(specifier, parentUrl) {
  if (specifier.startsWith('./') || specifier.startsWith('../')) {
    return parentUrl?.startsWith('file:') ? fileURLToPath(new URL(specifier, parentUrl)) : null;
  }
  const name = Object.keys(FOLDERS).find((start) => specifier.startsWith(start));
  return name ? fileURLToPath(new URL(FOLDERS[name] + specifier.slice(name.length), root)) : null;
}
