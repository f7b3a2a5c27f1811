import { posix } from 'node:path';
import { bridgeRows } from '@common/bridge/table';
import { expect, test } from 'vitest';

/** Whose services are still to be written. A name leaves this list with the handler that it gets. */
const STILL_TO_COME = [
  'remote:getStatus',
  'remote:setEnabled',
  'remote:resetToken',
  'remote:setPort',
  'remote:disconnectAll',
  'assistant:getStatus',
  'assistant:setEnabled',
  'assistant:resetToken',
  'assistant:openConfigFolder',
  'assistant:result',
];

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

test('the program handles every operation but those still to come', () => {
  const handled = new Set([...program.values()].flatMap(handledBy));
  expect(operations.filter((name) => !handled.has(name))).toEqual(STILL_TO_COME);
});

for (const name of STILL_TO_COME) test.todo(`${name} is still to come`);
