/*
 * Checks the log analysis and the log entries against each other, on sample logs and on short logs
 * written in place. The first tests cover how a run ended, what a crash is blamed on and what the
 * heading tells. The later ones cover the issue rules, the grouping of entries, and the way back
 * from an issue to its line.
 */
import { expect, test } from 'vitest';
import { type SampleLogName, sampleLog } from '../../../../dev/xplaneLogs/sampleLogs';
import { analyzeXPlaneLog } from './analyzeXPlaneLog';
import {
  allLogLines,
  filterLogEntries,
  groupLogEntries,
  parseXPlaneLogLines,
  searchTextOfLine,
} from './logEntries';

/**
 * The short logs need it as their first line to pass for an X-Plane log. Its version also has to
 * come out whole, with the "r3" that marks no beta.
 */
const HEADING = 'Log.txt for X-Plane 12.1.4-r3-5d1f7c2a (build 121408 64-bit, Vulkan)';

test.each<[SampleLogName, object]>([
  ['clean', { cleanShutdown: true, crashed: false, crashLine: null, context: [] }],
  ['pluginCrash', { cleanShutdown: false, crashed: true, crashedPlugin: 'SAM' }],
  ['crash', { crashed: true, crashedPlugin: null }],
  ['outOfMemory', { crashed: true, crashedPlugin: null }],
  ['mac', { version: '12.4.4-b4-fbbdaacd', beta: true, gpu: 'Apple M2 Max' }],
])('the log of a run that ended in a %s', (name, expected) => {
  const analysis = analyzeXPlaneLog(sampleLog(name));
  expect(analysis).toMatchObject({ isXPlaneLog: true, ...expected });
  // Holds for each sample, the clean one too: having issues does not make a run a crash.
  expect(analysis.issues.map(({ id }) => id)).toContain('network_error');
});

test('a crash comes with its errors, and one that stands alone with the last lines before it', () => {
  const memory = analyzeXPlaneLog(sampleLog('outOfMemory'));
  // The list must match in length as well as in order, so no other line of the sample may slip
  // into the context.
  expect(memory.context).toEqual([
    expect.stringContaining('E/MEM'),
    expect.stringContaining('out of memory'),
    expect.stringContaining('has crashed'),
  ]);
  expect(memory.ranOutOfMemory).toBe(true);

  const { context } = analyzeXPlaneLog(sampleLog('pluginCrash'));
  // Without errors of its own the crash gets thirty lines, and the crash line itself is the last
  // of them.
  expect(context).toHaveLength(30);
  expect(context.at(-1)).toContain('because of the plugin: SAM');

  // A log that just stops counts as crashed, though no line says so. The blank line between
  // heading and entry is left out of the context.
  const stillRunning = analyzeXPlaneLog(`${HEADING}\n\n0:00:01.000 I/SYS: Hello\n`);
  expect(stillRunning).toMatchObject({ crashed: true, crashLine: null });
  expect(stillRunning.context).toEqual([HEADING, '0:00:01.000 I/SYS: Hello']);
});

test('a crash is put down to what X-Plane blames, and to nothing that a plugin ran into before', () => {
  // Says "cannot allocate memory" but is about thread-local storage, so it must neither raise an
  // issue nor explain a crash.
  const plugin = 'librain.so: cannot allocate memory in static TLS block';
  const full = '0:09:00.000 E/MEM: out of memory';
  const crash = '0:10:00.000 E/SYS: This application has crashed';
  // Boils an analysis down to three values: whether memory ran out, the plugin blamed, and the
  // number of issues.
  const judge = (...lines: string[]) => {
    const { ranOutOfMemory, crashedPlugin, issues } = analyzeXPlaneLog(
      [HEADING, ...lines].join('\n'),
    );
    return [ranOutOfMemory, crashedPlugin, issues.length];
  };
  expect(judge(plugin)).toEqual([false, null, 0]);
  expect(judge(plugin, crash)).toEqual([false, null, 0]);
  expect(judge(full)).toEqual([false, null, 1]);
  // Forty lines lie between the memory error and the crash, too many for the one to explain the
  // other. The error is still listed as an issue.
  expect(judge(full, ...Array(40).fill('0:09:30.000 I/SYS: later'), crash)).toEqual([
    false,
    null,
    1,
  ]);
  expect(judge(full, `${crash} because of the plugin: SAM`)).toEqual([true, 'SAM', 1]);
});

test.each([
  ['12.1.4-r3-5d1f7c2a', false],
  ['12.4.4-b4-fbbdaacd', true],
  ['12.2.0-beta-3', true],
  ['12.00r1', true],
  ['12.1.4', false],
])('whether %s is a beta: %s', (version, beta) => {
  expect(analyzeXPlaneLog(`Log.txt for X-Plane ${version} (build 1)`)).toMatchObject({
    version,
    beta,
  });
});

test('the heading counts at the top alone, with the first device and the last driver', () => {
  const graphics = ['Vulkan Device : A', 'Vulkan Device ID : 7', 'Vulkan Driver: 1'];
  expect(analyzeXPlaneLog([HEADING, ...graphics, 'Vulkan Driver: 2'].join('\n'))).toMatchObject({
    gpu: 'A',
    driver: '2',
  });
  expect(analyzeXPlaneLog('\n'.repeat(40) + HEADING)).toMatchObject({
    isXPlaneLog: false,
    crashed: false,
    lineCount: 41,
  });
  expect(analyzeXPlaneLog('log.txt FOR x-plane')).toMatchObject({
    isXPlaneLog: true,
    version: null,
  });
});

// Some lines fit two rules and so pin the order of the table: the assert line also says "failed",
// which plugin_error would take.
test.each([
  ['0:00:01.000 E/PLG: Plugin assert: it failed', 'plugin_assert'],
  ['0:00:01.000 E/PLG: it crashed', 'plugin_error'],
  ['0:00:01.000 E/PLG: all is well', null],
  ['0:00:01.000 E/MEM: Physical memory usage', 'memory_heavy'],
  ['0:00:01.000 E/MEM: Virtual memory usage', 'memory_status'],
  ['EXCEPTION: Access Violation', 'access_violation'],
  ['0:00:01.000 E/SYS: THREAD FATAL ASSERT: 内存', 'out_of_memory'],
  ['0:00:01.000 I/GFX/VK: Disabled layer ReShade', 'injector_disabled'],
  ['schannel: handshake failed', 'tls_failed'],
])('%s: %s', (line, id) => {
  // The line is given twice, to show that repeats add to the count while the number stays that of
  // the first.
  expect(analyzeXPlaneLog(`${line}\n${line}`).issues).toEqual(
    id === null ? [] : [expect.objectContaining({ id, line, lineNo: 1, count: 2 })],
  );
});

test('lines with a time are entries, and equal ones are one row', () => {
  const lines = [
    HEADING,
    '0:00:01.000 E/GFX/VK: lost',
    '0:00:02.000  E/GFX: two blanks',
    '0:00:03.000 W/NET: slow',
    '0:00:04.000 E/GFX/VK: lost',
  ];
  // Windows line ends must not stay on the lines, as the entry pattern would then fail. The line
  // with two blanks comes after an entry, so it is neither entry nor header.
  const { header, entries } = parseXPlaneLogLines(lines.join('\r\n'));
  expect(header).toEqual([HEADING]);
  expect(groupLogEntries(filterLogEntries(entries, 'errors', ' gfx '))).toEqual([
    expect.objectContaining({ count: 2, lastTimestamp: '0:00:04.000', first: entries[0] }),
  ]);
  expect(filterLogEntries(entries, 'warnings', '').map(({ message }) => message)).toEqual(['slow']);
});

test('each line of trouble is found again, also one without a time', () => {
  for (const name of ['pluginCrash', 'outOfMemory', 'mac'] as const) {
    const text = sampleLog(name);
    for (const { line, lineNo } of analyzeXPlaneLog(text).issues) {
      // Needs allLogLines, as the other reader drops untimed lines. It also holds both ways of
      // counting lines to the same numbers.
      const found = filterLogEntries(allLogLines(text), 'all', searchTextOfLine(line));
      expect(found.map(({ lineNumber }) => lineNumber)).toContain(lineNo);
    }
  }
});
