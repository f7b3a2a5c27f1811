import { bridgeTable } from '@common/bridge/table';
import { expect, test } from 'vitest';
import { registerOperations, type Services } from './register';
import { createTestRegistry } from './testRegistry';

/** Stands for every service: registering only passes them on. */
const anyService: unknown = new Proxy(() => undefined, {
  // Any property leads back to the proxy, so chains of any depth work. Conversion to text is the
  // exception: it needs a function that returns a primitive, or it would throw.
  get: (_target, key) => (key === Symbol.toPrimitive ? () => '' : anyService),
  apply: () => anyService,
  // Some groups pass on a copy of their services, and call the application shell at once.
  ownKeys: () => ['electron'],
  // Spreading copies only enumerable keys. The key must also be reported as configurable, since
  // the target lacks it and the proxy would otherwise throw a TypeError.
  getOwnPropertyDescriptor: () => ({ enumerable: true, configurable: true }),
});

const { registry } = createTestRegistry();
registerOperations(registry, anyService as Services);
const registered = new Set<string>(registry.registeredNames());
const missing = operationNames(bridgeTable).filter((name) => !registered.has(name));

/**
 * Reads the sources as plain text without running them. Tests are left out, so a name used in one
 * does not count as a handler.
 */
const sources = Object.values(
  import.meta.glob<string>(['../**/*.ts', '!../**/*.test.ts', '!../bridge/remoteAllowed.ts'], {
    query: '?raw',
    import: 'default',
    eager: true,
  }),
);

test('every operation that has a handler is registered', () => {
  const forgotten = missing.filter((name) =>
    sources.some(
      (source) => source.includes(`handle('${name}'`) || source.includes(`on('${name}'`),
    ),
  );
  expect(forgotten).toEqual([]);
});

if (missing.length > 0) {
  test.todo(`${missing.length} operations of the bridge table have no handler yet`);
}

/**
 * Walks nested groups until an entry has both a kind and a name. Events are dropped, so no handler
 * is expected for them.
 */
function operationNames(group: object): string[] {
  return Object.values(group).flatMap((entry: object) => {
    if (!('kind' in entry && 'name' in entry)) return operationNames(entry);
    return entry.kind === 'event' ? [] : [String(entry.name)];
  });
}
