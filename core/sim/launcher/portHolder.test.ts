/*
 * Checks findPortHolder against canned tool output instead of real processes, on three platforms.
 * A tool without an output throws, which has to end in null like an empty answer.
 */
import { expect, test } from 'vitest';
import { findPortHolder, type RunTool } from './portHolder';

/** Answers as the tool does that is asked; one that is not known fails. */
const toolsWith =
  (outputs: Record<string, string>): RunTool =>
  async (program) => {
    const output = outputs[program];
    if (output === undefined) throw new Error(`${program}: not found`);
    return output;
  };

/**
 * Only the last row may match. The first has port 8086 but a connected peer, and 18086 does not
 * end with ":8086". The state is in German, so it can't be what is searched for.
 */
const netstat = `
Aktive Verbindungen

  Proto  Lokale Adresse         Remoteadresse          Status           PID
  TCP    127.0.0.1:8086         127.0.0.1:50123        HERGESTELLT      4711
  TCP    0.0.0.0:18086          0.0.0.0:0              ABHÖREN          12
  TCP    0.0.0.0:8086           0.0.0.0:0              ABHÖREN          5120
`;
const lsof = `COMMAND         PID USER   FD   TYPE DEVICE SIZE/OFF NODE NAME
X-Plane-x86_64 5120 ann    12u  IPv4  99999      0t0  TCP *:8086 (LISTEN)
`;

// X-Plane Map.exe is still named as the holder, but must not pass for X-Plane.
test.each([
  [
    'win32',
    { netstat, tasklist: '\r\n"X-Plane.exe","5120","Console","1","9.812.340 K"\r\n' },
    { pid: 5120, name: 'X-Plane.exe', isXPlane: true },
  ],
  [
    'win32',
    { netstat, tasklist: '"X-Plane Map.exe","5120","Console","1","12 K"' },
    { pid: 5120, name: 'X-Plane Map.exe', isXPlane: false },
  ],
  ['win32', { netstat, tasklist: 'INFO: No tasks are running.' }, null],
  ['win32', { netstat: '' }, null],
  ['linux', { lsof }, { pid: 5120, name: 'X-Plane-x86_64', isXPlane: true }],
  ['darwin', {}, null],
] as const)('on %s, %j tells who listens on the port', async (platform, outputs, holder) => {
  expect(await findPortHolder(8086, platform, toolsWith(outputs))).toEqual(holder);
});
