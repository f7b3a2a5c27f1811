/*
 * Tests when the index of airports with procedures is rebuilt and when a saved one is reused.
 * Every test gets its own folder with one CIFP file, and the counters show how often a scan ran
 * and how often readiness was reported.
 */
import { mkdirSync, mkdtempSync, rmSync, utimesSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createCifpProcedureIndex } from './cifpProcedureIndex';

let folder: string;
let file: string;
let scans: number;
let answers: number;
/**
 * Set when a scan starts; calling it ends that scan, so a test decides how long the index is being
 * rebuilt.
 */
let finishScan: () => void;
beforeEach(() => {
  folder = mkdtempSync(join(tmpdir(), 'corvane-cifp-'));
  const cifpFolder = join(folder, 'Custom Data', 'CIFP');
  mkdirSync(cifpFolder, { recursive: true });
  file = join(cifpFolder, 'KSEA.dat');
  writeFileSync(file, 'SID:');
  scans = 0;
  answers = 0;
});
afterEach(() => rmSync(folder, { recursive: true }));

const open = (cacheFile = join(folder, 'index.json')) =>
  createCifpProcedureIndex({
    cacheFile,
    scan: () => {
      scans += 1;
      return new Promise((resolve) => {
        finishScan = () => resolve(new Set(['KSEA']));
      });
    },
    onReady: () => {
      answers += 1;
    },
    logger: createTestLogger(),
  });

test('the files are read again only when one of them has changed', async () => {
  const index = open();
  // Two requests at once share a single rebuild, hence one scan below.
  expect(await Promise.all([index.get(folder), index.get(folder)])).toEqual([null, null]);
  finishScan();
  await index.idle();
  expect([scans, answers]).toEqual([1, 1]);
  expect(await index.get(folder)).toEqual(new Set(['KSEA']));
  // A second index on the same cache file answers from what the first one saved, without a scan.
  expect(await open().get(folder)).toEqual(new Set(['KSEA']));

  // Moves the file's date to one second after the epoch; its content and size stay the same.
  utimesSync(file, 1, 1);
  expect(await open().get(folder)).toBeNull();
  expect(scans).toBe(2);
  expect(await index.get(join(folder, 'elsewhere'))).toEqual(new Set());
});

test('an index that cannot be saved serves until the next start', async () => {
  // The parent of this path is a file, so no folder can be made there and saving fails.
  const index = open(join(file, 'no folder', 'index.json'));
  await index.get(folder);
  finishScan();
  await index.idle();
  expect(await index.get(folder)).toEqual(new Set(['KSEA']));
  expect([scans, answers]).toEqual([1, 1]);
});
