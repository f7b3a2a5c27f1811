/*
 * Checks how a program's name is found in a request, how its activity is counted and how names
 * fall into kinds. Times are passed in as plain numbers, so no clock has to be faked.
 */
import { expect, test } from 'vitest';
import { assistantClientId, createClientTracker, describeMcpRequest } from './clientTracker';

test('a program is known by what it calls itself, at its start or in every request', () => {
  const clientInfo = { name: ' Claude\u0007 Code ', version: '2' };
  const ofToday = { _meta: { 'io.modelcontextprotocol/clientInfo': clientInfo } };
  // `clientInfo` directly in `params` counts only for `initialize`, so the third has no name. The
  // fourth is an array, which does not fit the schema and falls back to an empty method.
  expect([
    describeMcpRequest({ method: 'initialize', params: { clientInfo } }, 'node\n'),
    describeMcpRequest({ method: 'tools/call', params: ofToday }, 'x'.repeat(50)),
    describeMcpRequest({ method: 'tools/list', params: { clientInfo } }),
    describeMcpRequest([{ method: 'tools/call' }]),
  ]).toEqual([
    { key: 'node', name: 'Claude Code', toolCall: false },
    { key: 'x'.repeat(40), name: 'Claude Code', toolCall: true },
    { key: 'unknown', name: null, toolCall: false },
    { key: 'unknown', name: null, toolCall: false },
  ]);
});

test('programs are active for five minutes, and counted until the end', () => {
  const tracker = createClientTracker();
  // Without a name, the key up to its first slash or space is shown: `claude-code`.
  const call = { key: 'claude-code/2.1 (cli)', name: null, toolCall: true };
  expect(tracker.record(call, 0)).toBeNull();
  expect(tracker.record({ key: 'node', name: 'Cursor', toolCall: false }, 1000)).toBe('Cursor');
  expect(tracker.record({ key: 'node', name: 'Cursor', toolCall: true }, 2000)).toBeNull();
  expect(tracker.active(299_999)).toEqual([
    { name: 'Cursor', toolCalls: 1, lastSeenAt: '1970-01-01T00:00:02.000Z' },
    { name: 'claude-code', toolCalls: 1, lastSeenAt: '1970-01-01T00:00:00.000Z' },
  ]);
  // The first was seen exactly 300,000 ms ago, which is no longer less than five minutes; Cursor
  // was seen 298,000 ms ago.
  expect(tracker.active(300_000).map(({ name }) => name)).toEqual(['Cursor']);
  tracker.clear();
  expect(tracker.active(2000)).toEqual([]);
  // Clearing leaves the totals alone. Only Cursor gave a name, so one client is counted.
  expect(tracker.totals()).toEqual({ toolCalls: 2, clients: 1 });
});

test.each([
  ['Claude Code', 'claude_code'],
  ['claude-ai (via mcp-remote 0.1.37)', 'claude_desktop'],
  ['cursor-vscode', 'cursor'],
  ['Visual Studio Code', 'vscode'],
  ['LM Studio', 'lm_studio'],
  ['my script', 'other'],
])('%s is counted as %s', (name, kind) => expect(assistantClientId(name)).toBe(kind));
