import { vi } from 'vitest';

// For busy machines: whatever a test waits for may take this long.
const TIMEOUT_MS = 20_000;

const { waitFor } = vi;
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: TIMEOUT_MS, ...options });

// Most tests have no page, and so no need of the library.
if (globalThis.document) {
  const { configure } = await import('@testing-library/react');
  configure({ asyncUtilTimeout: TIMEOUT_MS });
}
