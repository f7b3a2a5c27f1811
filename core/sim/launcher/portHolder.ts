import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import type { PortHolder } from '@common/sim/launcher';

/** Runs a program of the system and answers what it prints. */
export type RunTool = (program: string, args: string[]) => Promise<string>;

/** These tools can get stuck at a network drive that is gone. */
const TIMEOUT_MS = 5000;

const runTool: RunTool = async (program, args) => {
  const options = { windowsHide: true, timeout: TIMEOUT_MS };
  const { stdout } = await promisify(execFile)(program, args, options);
  return stdout;
};

/** Who listens on a port of this computer; null when nobody does or it can't be told. */
export async function findPortHolder(
  port: number,
  platform: NodeJS.Platform = process.platform,
  run: RunTool = runTool,
): Promise<PortHolder | null> {
  try {
    const holder = await (platform === 'win32' ? askWindows(port, run) : askLsof(port, run));
    return holder && { ...holder, isXPlane: isXPlaneProcessName(holder.name) };
  } catch {
    // The tool is missing, or ends with a failure because it found nobody.
    return null;
  }
}

async function askWindows(port: number, run: RunTool) {
  const connections = rowsOf(await run('netstat', ['-ano', '-p', 'tcp']));
  const listener = connections.find(
    ([protocol, address, peer, , pid]) =>
      protocol === 'TCP' &&
      address?.endsWith(`:${port}`) &&
      // The state itself is written in the system's language.
      peer?.endsWith(':0') &&
      toPid(pid),
  );
  const pid = toPid(listener?.[4]);
  if (!pid) return null;
  const processes = await run('tasklist', ['/FI', `PID eq ${pid}`, '/FO', 'CSV', '/NH']);
  const [, name] = /^"([^"]+)"/m.exec(processes) ?? [];
  return name ? { pid, name } : null;
}

async function askLsof(port: number, run: RunTool) {
  const args = ['+c', '0', '-nP', `-iTCP:${port}`, '-sTCP:LISTEN'];
  const [, ...listeners] = rowsOf(await run('lsof', args));
  const [name, pid] = listeners.find((row) => toPid(row[1])) ?? [];
  return name ? { pid: toPid(pid), name } : null;
}

const rowsOf = (table: string) => table.split('\n').map((line) => line.trim().split(/\s+/));

/** 0 where there is none. */
const toPid = (text = '') => (/^\d+$/.test(text) ? Number(text) : 0);

export const isXPlaneProcessName = (name: string): boolean =>
  /^x-plane(\.exe|-x86_64)?$/i.test(name.trim());
