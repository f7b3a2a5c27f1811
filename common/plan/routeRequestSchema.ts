/*
 * Checks a route request and the ends it runs between. What a route can't do without, such as the
 * code and place of an end, fails the request when wrong, while the choices made for an end fall
 * away one by one through `choice`.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import type { Position } from '../geo/position';
import type { RunwayEnd } from '../nav/runwayEnd';
import { fmsPlanWaypointSchema } from './fmsPlanSchema';
import {
  type ProcedureChoice,
  type RouteEndpoint,
  type RouteRequest,
  SUGGESTED_PARTS,
} from './routeResolution';

export const positionSchema = z.object({
  latitude: z.number().min(-90).max(90),
  longitude: z.number(),
} satisfies ShapeOf<Position>);

/**
 * One wrong field fails the runway end as a whole; in an endpoint it then becomes undefined, while
 * `runway` keeps its name.
 */
export const runwayEndSchema = z.object({
  ...positionSchema.shape,
  name: z.string(),
  headingDeg: z.number(),
  lengthNm: z.number(),
  elevationFt: z.number().nullable(),
  isSoft: z.boolean().optional(),
} satisfies ShapeOf<RunwayEnd>);

const procedureChoiceSchema = z.object({
  name: z.string(),
  transition: z.string().nullable(),
} satisfies ShapeOf<ProcedureChoice>);

/** Pages keep plans for years: a choice in another form than today's counts as not made. */
const choice = <Choice>(schema: z.ZodType<Choice>) => schema.optional().catch(undefined);

/**
 * Null passes for `sid`, `star` and `approach` and stays apart from undefined: settled as none,
 * against not chosen.
 */
export const routeEndpointSchema = z.object({
  icao: z.string(),
  name: z.string().default(''),
  ...positionSchema.shape,
  runway: choice(z.string()),
  runwayEnd: choice(runwayEndSchema),
  sid: choice(procedureChoiceSchema.nullable()),
  star: choice(procedureChoiceSchema.nullable()),
  approach: choice(procedureChoiceSchema.nullable()),
  suggested: choice(z.array(z.enum(SUGGESTED_PARTS))),
  withRoute: choice(z.array(z.enum(SUGGESTED_PARTS))),
} satisfies ShapeOf<RouteEndpoint>);

/**
 * A missing cruise altitude becomes null, but a text in its place fails the request, as does a
 * single wrong fix in `filedFixes`.
 */
export const routeRequestSchema = z.object({
  departure: routeEndpointSchema,
  arrival: routeEndpointSchema,
  routeText: z.string(),
  cruiseAltitudeFt: z.number().nullable().default(null),
  filedFixes: z.array(fmsPlanWaypointSchema).optional(),
} satisfies ShapeOf<RouteRequest>);
