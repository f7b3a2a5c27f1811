import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';

export type TestXPlaneFolder = ReturnType<typeof createTestXPlaneFolder>;

/** An X-Plane folder of a test's own, with the files by their paths. */
export function createTestXPlaneFolder(files: Record<string, string | Uint8Array> = {}) {
  const root = mkdtempSync(join(tmpdir(), 'corvane-xplane-'));
  const at = (path: string) => join(root, path);

  function put(added: Record<string, string | Uint8Array>): void {
    for (const [path, content] of Object.entries(added)) {
      mkdirSync(dirname(at(path)), { recursive: true });
      writeFileSync(at(path), content);
    }
  }
  put(files);

  return {
    root,
    at,
    put,
    read: (path: string) => readFileSync(at(path), 'utf8'),
    /** The names in a folder, in the order of the alphabet. */
    names: (path: string) => readdirSync(at(path)).sort(),
    remove: () => rmSync(root, { recursive: true, force: true }),
  };
}
