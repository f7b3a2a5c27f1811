import { posix } from 'node:path';
import { bridgeRows } from '@common/bridge/table';
import { expect, test } from 'vitest';

const sources = import.meta.glob<string>(['/core/**/*.ts', '!/core/**/*.test.ts'], {
  query: '?raw',
  import: 'default',
  eager: true,
});
const operations = bridgeRows.filter(({ kind }) => kind !== 'event').map(({ name }) => name);

/** The program's modules: the main one, those that it imports, and theirs in turn. */
const program = new Set<string>();
addWithImports('/core/main.ts');

function addWithImports(path: string): void {
  const source = sources[path];
  if (source === undefined || program.has(path)) return;
  program.add(path);
  for (const [, target = ''] of source.matchAll(/^import (?!type )[^;]*? from '([^']+)'/gm)) {
    const folder = posix.dirname(path);
    addWithImports(`${posix.resolve(folder, target.replace(/^@core/, '/core'))}.ts`);
  }
}

/** The operations that a module handles. It may make up the end of a name, as in `log:${level}`. */
function handledBy(source: string): string[] {
  const calls = [...source.matchAll(/\b(?:handle|on)\(\s*(?:'([^']+)'|`([^`$]+)\$)/g)];
  return calls.flatMap(([, name, start]) =>
    operations.filter((operation) => (start ? operation.startsWith(start) : operation === name)),
  );
}

const handled = Object.entries(sources).map(([path, source]) => ({
  path,
  names: handledBy(source),
}));

test('the program sets up every feature that handles operations', () => {
  const forgotten = handled.filter(({ path, names }) => names.length > 0 && !program.has(path));
  expect(forgotten).toEqual([]);
});

const known = new Set(handled.flatMap(({ names }) => names));
for (const name of operations) {
  if (!known.has(name)) test.todo(`${name} is still to come`);
}
