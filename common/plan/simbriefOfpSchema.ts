/*
 * Checks a briefing and brings its values into one form, with numbers turned into texts. Small
 * schemas for a text, a record of texts and a download are built up into airports, fixes and
 * reports, and these into the briefing. Single values are forgiven, but `origin`, `destination`
 * and the lists are not: without them the briefing fails.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import type {
  SimbriefAirport,
  SimbriefFix,
  SimbriefLandingReport,
  SimbriefOfp,
  SimbriefSigmet,
  SimbriefTakeoffReport,
} from './simbriefOfp';

/**
 * SimBrief's briefing, once its lists are lists. Where a text is expected, anything else counts as
 * none: SimBrief itself writes an empty record for a text that it doesn't have.
 */

const text = z.union([z.string(), z.number().transform(String)]);
const textOrNone = text.optional().catch(undefined);
const textOrEmpty = text.catch('');
/**
 * Forgives on two levels: `{ a: 5, b: {} }` keeps `a` as '5' and loses only `b`, while something
 * that is no record at all becomes an empty one.
 */
const texts = z.record(z.string(), textOrNone).catch({});

/**
 * Without the catchall, fields that are not named here, such as `pos_lat`, would be stripped.
 */
const airport: z.ZodType<SimbriefAirport> = z
  .object({ icao_code: textOrEmpty, notam: z.array(texts) })
  .catchall(textOrNone);

const fix: z.ZodType<SimbriefFix> = z.object({ ident: textOrEmpty }).catchall(textOrNone);

const sigmet: z.ZodType<SimbriefSigmet> = z
  .object({ qualifier: textOrEmpty, hazard: textOrEmpty })
  .catchall(textOrNone);

const takeoff = z.object({
  conditions: texts.optional(),
  runway: z.array(texts),
} satisfies ShapeOf<SimbriefTakeoffReport>);

const landing = z.object({
  conditions: texts.optional(),
  runway: z.array(texts),
  distance_dry: texts.optional(),
  distance_wet: texts.optional(),
} satisfies ShapeOf<SimbriefLandingReport>);

/**
 * An empty record passes too, with no `link`.
 */
const download = z.object({ link: textOrNone });

export const simbriefOfpSchema = z.object({
  params: texts,
  general: texts,
  times: texts,
  aircraft: texts,
  atc: z.object({ fir_enroute: z.array(textOrEmpty) }).catchall(textOrNone),
  origin: airport,
  destination: airport,
  alternate: z.array(airport),
  navlog: z.array(fix),
  weights: texts,
  fuel: texts,
  tlr: z.object({ takeoff: takeoff.optional(), landing: landing.optional() }).optional(),
  sigmets: z.array(sigmet),
  files: z
    .object({ directory: textOrNone, pdf: download.optional().catch(undefined) })
    .optional()
    .catch(undefined),
  fms_downloads: z
    .object({ directory: textOrNone })
    .catchall(z.union([text, download]).optional().catch(undefined))
    .optional()
    .catch(undefined),
} satisfies ShapeOf<SimbriefOfp>);
