// @vitest-environment happy-dom
import { afterEach, expect, test, vi } from 'vitest';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persistOptions } from './persistence';

/**
 * `hovered` is deliberately left out of `fields` below, so it shows that an unlisted field keeps
 * the store's own value.
 */
interface Counter {
  count: number;
  label: string;
  hovered: boolean;
}

/**
 * Each call builds a new store over the same storage key, so a second call acts as a restart of
 * the program.
 */
const createCounter = () =>
  create<Counter>()(
    persist(
      (): Counter => ({ count: 0, label: 'none', hovered: false }),
      persistOptions({
        name: 'counter',
        version: 3,
        fields: { count: z.number(), label: z.string() },
        migrations: [
          { below: 2, change: (stored) => ({ ...stored, count: Number(stored.count) + 1 }) },
          { below: 3, change: (stored) => ({ ...stored, count: Number(stored.count) * 10 }) },
        ],
      }),
    ),
  );

// The stub has no `clear`, so the real storage must be back before the last line empties it.
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  localStorage.clear();
});

// From a count of 1, version 1 gives (1 + 1) * 10 = 20 and version 2 gives 1 * 10. Versions 3 and
// 4 match no step, so a newer record is read as it is.
test.each([
  [1, 20],
  [2, 10],
  [3, 1],
  [4, 1],
])('a record of version %i runs the steps above it', (version, count) => {
  // `label` is missing and falls back to 'none'; `hovered` and `gone` are not among the kept
  // fields and are dropped.
  const state = { count: 1, hovered: true, gone: true };
  localStorage.setItem('counter', JSON.stringify({ state, version }));

  expect(createCounter().getState()).toEqual({ count, label: 'none', hovered: false });
});

test('a damaged record leaves the defaults, and is replaced by the next change', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  localStorage.setItem('counter', '{"state":{"count"');

  const useCounter = createCounter();
  expect(useCounter.getState().count).toBe(0);
  expect(warn).toHaveBeenCalledOnce();

  useCounter.setState({ count: 7 });
  expect(createCounter().getState().count).toBe(7);
});

test('a full storage does not stop the program', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  // Must come before `createCounter`, because the store looks its storage up once, when it is
  // created.
  vi.stubGlobal('localStorage', {
    getItem: () => null,
    setItem: () => {
      throw new DOMException('The quota has been exceeded.', 'QuotaExceededError');
    },
  });
  const useCounter = createCounter();

  useCounter.setState({ count: 7 });

  expect(useCounter.getState().count).toBe(7);
  expect(warn).toHaveBeenCalledOnce();
});
