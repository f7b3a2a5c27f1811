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
const program = new Map<string, string>();
addWithImports('/core/main.ts');

function addWithImports(path: string): void {
  const source = sources[path];
  if (source === undefined || program.has(path)) return;
  program.set(path, source);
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

test('the program handles every operation', () => {
  const handled = new Set([...program.values()].flatMap(handledBy));
  expect(operations.filter((name) => !handled.has(name))).toEqual([]);
});
