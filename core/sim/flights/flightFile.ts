import { appendFileSync } from 'node:fs';
import { open, readFile } from 'node:fs/promises';
import type { FlightRecord, TrackPoint } from '@common/sim/flights';
import type { LandingReport } from '@common/sim/landing';
import { parseJson } from '@common/text/parseJson';
import { visitInTurns } from '@core/async/visitInTurns';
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
export async function parseFlightLog(text: string): Promise<FlightLog> {
  const log: FlightLog = { flight: null, track: [], landings: [] };
  await visitInTurns(text.split('\n'), (part) => {
    const line = part && flightLine.safeParse(parseJson(part)).data;
    if (!line) return;
    if (line.type === 'track') log.track.push(...line.points);
    else if (line.type === 'landing') addLanding(log.landings, line.report);
    else log.flight = line.flight;
  });
  return log;
}

/** A landing is told when it begins, and once more when it is over. */
function addLanding(landings: LandingReport[], report: LandingReport): void {
  if (landings.at(-1)?.at === report.at) landings.pop();
  landings.push(report);
}

/** The flight alone. The last line tells it, unless the program ended before the flight did. */
export async function readFlight(path: string): Promise<FlightRecord | null> {
  const line = flightLine.safeParse(parseJson(await readLastLine(path))).data;
  return line?.type === 'meta' ? line.flight : (await parseFlightLog(await readText(path))).flight;
}

async function readLastLine(path: string): Promise<string> {
  const file = await open(path);
  try {
    const { size } = await file.stat();
    const tail = Buffer.alloc(Math.min(TAIL_BYTES, size));
    await file.read(tail, 0, tail.length, size - tail.length);
    return tail.toString('utf8').trimEnd().split('\n').at(-1) ?? '';
  } finally {
    await file.close();
  }
}

/** An absent file is an empty one: the flight may have been entered by hand or cleared. */
export const readText = (path: string): Promise<string> =>
  readFile(path, 'utf8').catch((error: NodeJS.ErrnoException) => {
    if (error.code === 'ENOENT') return '';
    throw error;
  });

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

/** For the program's last moment, when nobody waits for anything any more. */
export const appendLinesSync = (path: string, lines: string): void =>
  appendFileSync(path, `\n${lines}`);
