/*
 * Checks at run time that a value has the form of a flight plan, from single waypoints up to the
 * whole.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import type { ProcedureAltitude } from '../nav/procedures';
import type { FmsPlan, FmsPlanArrival, FmsPlanDeparture, FmsPlanWaypoint } from './fmsPlan';

/**
 * `altitude2` must be there even when it is null.
 */
const constraint = z.object({
  descriptor: z.enum(['+', '-', '@', 'B']),
  altitude1: z.number(),
  altitude2: z.number().nullable(),
  isFlightLevel: z.boolean(),
} satisfies ShapeOf<ProcedureAltitude>);

/**
 * Also the base of the enriched waypoint, so a rule changed here holds there too. A latitude of
 * 90.5 fails; `type` may be any number, not just those in `WAYPOINT_TYPES`.
 */
export const fmsPlanWaypointSchema = z.object({
  type: z.number(),
  id: z.string(),
  via: z.string(),
  altitude: z.number(),
  latitude: z.number().min(-90).max(90),
  longitude: z.number(),
  constraint: constraint.optional(),
  constraintLabel: z.string().optional(),
} satisfies ShapeOf<FmsPlanWaypoint>);

/**
 * An unknown runway has to be given as null, whereas a SID that is not chosen is left out: null
 * would be refused.
 */
const departure = z.object({
  icao: z.string(),
  runway: z.string().nullable(),
  sid: z.string().optional(),
  sidTransition: z.string().optional(),
} satisfies ShapeOf<FmsPlanDeparture>);

const arrival = z.object({
  icao: z.string(),
  runway: z.string().nullable(),
  star: z.string().optional(),
  starTransition: z.string().optional(),
  approach: z.string().optional(),
  approachTransition: z.string().optional(),
} satisfies ShapeOf<FmsPlanArrival>);

/**
 * An empty list of waypoints passes.
 */
export const fmsPlanSchema = z.object({
  version: z.number(),
  cycle: z.string().nullable(),
  departure,
  arrival,
  waypoints: z.array(fmsPlanWaypointSchema),
} satisfies ShapeOf<FmsPlan>);
