/*
 * Builds the schema that reads VATSIM's answer, with records checked one by one through `listOf`.
 * A record needs its callsign, and a pilot also a position and the numbers of the flight; other
 * fields fall back to '' or null.
 */
import type { ShapeOf } from '@common/collections/shapeOf';
import type {
  VatsimAtis,
  VatsimController,
  VatsimFeed,
  VatsimFlightPlan,
  VatsimPilot,
} from '@common/feeds/vatsimFeed';
import { latitude, longitude } from '@core/bridge/checks';
import type { RecordList } from '@core/http/recordLists';
import { z } from 'zod';
import { callsign, filed, text } from './feedFields';

const flightPlan = z.object({
  flight_rules: filed,
  aircraft_short: filed,
  aircraft_faa: filed,
  departure: filed,
  arrival: filed,
  alternate: filed,
  altitude: filed,
  route: filed,
} satisfies ShapeOf<VatsimFlightPlan>);

/**
 * A flight plan that is missing or no object becomes null, and the pilot is kept.
 */
const pilot = z.object({
  cid: z.number(),
  callsign,
  name: text,
  latitude,
  longitude,
  altitude: z.number(),
  groundspeed: z.number(),
  heading: z.number(),
  transponder: text,
  flight_plan: flightPlan.nullable().catch(null),
} satisfies ShapeOf<VatsimPilot>);

/**
 * Plain fields and not yet a schema, because `atis` spreads them into its own.
 */
const controller = {
  callsign,
  name: text,
  frequency: text,
} satisfies ShapeOf<VatsimController>;

const atis = z.object({
  ...controller,
  atis_code: filed,
  text_atis: z.array(z.string()).nullish().catch(null),
} satisfies ShapeOf<VatsimAtis>);

/**
 * `general` is taken as it comes or not at all, and `prefiles` falls back to an empty list, so
 * neither can make the feed fail.
 */
export const vatsimFeedSchema = (listOf: RecordList) =>
  z.object({
    general: z.unknown().optional(),
    pilots: listOf('VATSIM pilots', pilot),
    controllers: listOf('VATSIM controllers', z.object(controller)),
    atis: listOf('VATSIM ATIS stations', atis),
    prefiles: z.array(z.unknown()).catch([]),
  } satisfies ShapeOf<VatsimFeed>);
