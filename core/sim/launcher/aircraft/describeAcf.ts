/*
 * Turns the bytes of an `.acf` file into one flat record of facts, and offers a schema that checks
 * such a record at run time. The properties are parsed once, and the tanks and payload stations
 * are worked out from that same set. Only the X-Plane version comes from the raw bytes, as it
 * stands in the head of the file. A missing text falls back to a default, so a sparse file still
 * gives a full record.
 */
import type { ShapeOf } from '@common/collections/shapeOf';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { z } from 'zod';
import { readAcfProperties } from './acfProperties';
import { readPayloadStations, readTanks } from './aircraftLoad';

/**
 * In bytes. Read as latin1 each byte is one character, so the cut can't fall inside one.
 */
const HEAD_LENGTH = 64;

/** What an aircraft's file says of it; its folder tells the rest. */
export type AcfFacts = Omit<
  ScannedAircraft,
  'path' | 'version' | 'previewImage' | 'thumbnailImage' | 'liveries'
> & {
  /** As its maker wrote it, which can be anything. */
  writtenVersion: string;
};

/**
 * The declared type makes the compiler refuse a schema that lacks a field, so a field added to the
 * type has to be added here too.
 */
export const acfFacts: z.ZodType<AcfFacts> = z.object({
  name: z.string(),
  icao: z.string(),
  description: z.string(),
  manufacturer: z.string(),
  studio: z.string(),
  author: z.string(),
  writtenVersion: z.string(),
  tailNumber: z.string(),
  emptyWeight: z.number(),
  maxWeight: z.number(),
  maxFuel: z.number(),
  tankNames: z.array(z.string()),
  tankRatios: z.array(z.number()),
  tankIndices: z.array(z.number()),
  payloadStations: z.array(z.object({ slot: z.number(), name: z.string(), maxWeight: z.number() })),
  isHelicopter: z.boolean(),
  engineCount: z.number(),
  engineType: z.string(),
  propCount: z.number(),
  vneKts: z.number(),
  vnoKts: z.number(),
  xplaneVersion: z.number().nullable(),
} satisfies ShapeOf<AcfFacts>);

/** Null for a file that holds no aircraft. One without a name is called like its file. */
export function describeAcf(content: Buffer, fileName: string): AcfFacts | null {
  const properties = readAcfProperties(content);
  if (properties.isEmpty) return null;
  const { text, decimal, whole } = properties;
  return {
    name: text('acf/_name') ?? fileName,
    icao: text('acf/_ICAO') ?? '',
    description: text('acf/_descrip') ?? '',
    manufacturer: text('acf/_manufacturer') ?? 'Unknown',
    studio: text('acf/_studio') ?? '',
    author: text('acf/_author') ?? '',
    writtenVersion: text('acf/_version') ?? '',
    tailNumber: text('acf/_tailnum') ?? '',
    emptyWeight: decimal('acf/_m_empty'),
    maxWeight: decimal('acf/_m_max'),
    maxFuel: decimal('acf/_m_fuel_max_tot'),
    ...readTanks(properties),
    payloadStations: readPayloadStations(properties),
    isHelicopter: text('acf/_is_helicopter') === '1',
    engineCount: whole('acf/_num_engn'),
    engineType: text('_engn/0/_type') ?? '',
    propCount: whole('acf/_num_prop'),
    vneKts: decimal('acf/_Vne_kts'),
    vnoKts: decimal('acf/_Vno_kts'),
    xplaneVersion: savedVersion(content.toString('latin1', 0, HEAD_LENGTH)),
  };
}

/** Of the X-Plane that saved the file: 12 for "1200 Version". */
function savedVersion(head: string): number | null {
  // With the `m` flag the number and the word must fill a line of their own, and the `\s*` before
  // the end takes in the `\r` of a Windows line.
  const [, version] = /^\s*(\d{3,4})\s+version\s*$/im.exec(head) ?? [];
  // "1100 Version" gives 1100 / 100 = 11. Without a match the sum is 0, which `||` turns into
  // null.
  return Math.floor(Number(version ?? 0) / 100) || null;
}
