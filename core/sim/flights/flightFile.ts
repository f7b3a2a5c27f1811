import { closeSync, fstatSync, openSync, readFileSync, readSync } from 'node:fs';
import { open, readFile } from 'node:fs/promises';
import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import { parseJson } from '@common/text/parseJson';
import { type FlightLine, flightLine } from './storedFlight';

const LINE_FEED = 10;
const TAIL_BYTES = 65_536;

/** A flight as its own file tells it, which only ever grows by lines. */
export interface FlightLog {
  /** As last written there; null when the file's beginning is lost. */
  flight: FlightRecord | null;
  track: TrackPoint[];
  landings: LandingReport[];
}

export const toLine = (line: FlightLine) => `${JSON.stringify(line)}\n`;

/** What can't be read, such as a line that a crash cut off, is left out. */
export function parseFlightLog(text: string): FlightLog {
  const log: FlightLog = { flight: null, track: [], landings: [] };
  for (const part of text.split('\n')) {
    const line = part && flightLine.safeParse(parseJson(part)).data;
    if (!line) continue;
    if (line.type === 'track') log.track.push(...line.points);
    else if (line.type === 'landing') log.landings.push(line.report);
    else log.flight = line.flight;
  }
  return log;
}

/** The flight alone. The last line tells it, unless the program ended before the flight did. */
export function readFlightSync(path: string): FlightRecord | null {
  const file = openSync(path, 'r');
  const tail = Buffer.alloc(Math.min(TAIL_BYTES, fstatSync(file).size));
  try {
    readSync(file, tail, 0, tail.length, fstatSync(file).size - tail.length);
  } finally {
    closeSync(file);
  }
  const last = tail.toString('utf8').trimEnd().split('\n').at(-1) ?? '';
  const line = flightLine.safeParse(parseJson(last)).data;
  return line?.type === 'meta' ? line.flight : parseFlightLog(readTextSync(path)).flight;
}

/** An absent file is an empty one: the flight may have been entered by hand or cleared. */
const emptyIfAbsent = (error: unknown): string => {
  if (error instanceof Error && 'code' in error && error.code === 'ENOENT') return '';
  throw error;
};

export const readText = (path: string): Promise<string> =>
  readFile(path, 'utf8').catch(emptyIfAbsent);

export function readTextSync(path: string): string {
  try {
    return readFileSync(path, 'utf8');
  } catch (error) {
    return emptyIfAbsent(error);
  }
}

/** Adds whole lines or none, and never to one that a crash cut off. */
export async function appendLines(path: string, lines: string): Promise<void> {
  const file = await open(path, 'a+');
  try {
    const { size } = await file.stat();
    const last = Buffer.from([LINE_FEED]);
    if (size > 0) await file.read(last, 0, 1, size - 1);
    try {
      await file.appendFile(last[0] === LINE_FEED ? lines : `\n${lines}`);
    } catch (error) {
      await file.truncate(size);
      throw error;
    }
  } finally {
    await file.close();
  }
}
