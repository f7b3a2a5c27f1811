/*
 * Builds the schema that reads IVAO's answer. The objects around the two lists must be there, or
 * the whole answer fails; their records are handed to `listOf` with a name and the schema of one
 * record. Fields that end in `catch(null)` only lose their own value when damaged, while the
 * others cost the whole record.
 */
import type { ShapeOf } from '@common/collections/shapeOf';
import type {
  IvaoAtis,
  IvaoFeed,
  IvaoFlightPlan,
  IvaoPilot,
  IvaoSession,
  IvaoStation,
  IvaoTrack,
} from '@common/feeds/ivaoFeed';
import { latitude, longitude } from '@core/bridge/checks';
import type { RecordList } from '@core/http/recordLists';
import { z } from 'zod';
import { callsign, filed } from './feedFields';

/**
 * A pilot may have no track, but one with a damaged position is no pilot to show: `lastTrack` has
 * no `catch`, so the error spreads to the record.
 */
const track = z.object({
  latitude,
  longitude,
  altitude: z.number(),
  groundSpeed: z.number(),
  heading: z.number(),
  transponder: z.number().nullish().catch(null),
  onGround: z.boolean(),
} satisfies ShapeOf<IvaoTrack>);

const flightPlan = z.object({
  flightRules: filed,
  aircraftId: filed,
  departureId: filed,
  arrivalId: filed,
  alternativeId: filed,
  level: filed,
  cruiseLevel: filed,
  route: filed,
} satisfies ShapeOf<IvaoFlightPlan>);

const pilot = z.object({
  id: z.number(),
  callsign,
  lastTrack: track.nullish(),
  flightPlan: flightPlan.nullish().catch(null),
} satisfies ShapeOf<IvaoPilot>);

const session = z.object({
  frequency: z.number().nullish().catch(null),
} satisfies ShapeOf<IvaoSession>);

const atis = z.object({
  lines: z.array(z.string()).nullish().catch(null),
  revision: filed,
} satisfies ShapeOf<IvaoAtis>);

const station = z.object({
  callsign,
  atcSession: session.nullish(),
  atis: atis.nullish().catch(null),
} satisfies ShapeOf<IvaoStation>);

export const ivaoFeedSchema = (listOf: RecordList) =>
  z.object({
    clients: z.object({
      pilots: listOf('IVAO pilots', pilot),
      atcs: listOf('IVAO stations', station),
    } satisfies ShapeOf<IvaoFeed['clients']>),
  } satisfies ShapeOf<IvaoFeed>);
