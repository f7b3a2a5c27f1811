/*
 * Checks a request to the automatic router field by field: a bad airport fails the whole request,
 * while any other field that is missing or malformed falls back to its own default through
 * `catch`, so that "natb" in small letters becomes no track.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import type { AutoRouteRequest, ProcedureJoin } from './autoRoute';
import { NAT_TRACK_NAME } from './natTracks';
import { positionSchema, routeEndpointSchema } from './routeRequestSchema';

/**
 * The fallback stands around the whole list, not each join: a single entry with `lengthNm` -1
 * leaves the router with no exits, or no entries, at all.
 */
const procedureJoins = z.array(
  z.object({
    ...positionSchema.shape,
    id: z.string(),
    procedure: z.string(),
    transition: z.string().nullable(),
    lengthNm: z.number().nonnegative().optional(),
  } satisfies ShapeOf<ProcedureJoin>),
);

/** Only the two airports are needed: a wish that is left out or not understood is none. */
export const autoRouteRequestSchema = z.object({
  departure: routeEndpointSchema,
  arrival: routeEndpointSchema,
  routeText: z.string().catch(''),
  cruiseAltitudeFt: z.number().nullable().catch(null),
  routeFrom: positionSchema.nullable().catch(null),
  routeTo: positionSchema.nullable().catch(null),
  exits: procedureJoins.catch([]),
  entries: procedureJoins.catch([]),
  track: z.string().regex(NAT_TRACK_NAME).nullable().catch(null),
  airways: z.enum(['cruise', 'high', 'low']).catch('cruise'),
  directLegs: z.boolean().catch(true),
  restrictedAirspace: z.enum(['cross', 'avoid']).catch('cross'),
} satisfies ShapeOf<AutoRouteRequest>);
