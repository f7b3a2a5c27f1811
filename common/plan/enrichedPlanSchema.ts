/*
 * Checks at run time that a value has the form of an enriched flight plan. The small schemas for
 * waypoints, overlays, leg labels and paths are put together in the exported one, which builds on
 * the shape of the plain plan. None has a fallback, so one wrong value deep inside fails the whole
 * plan.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import type {
  EnrichedFlightPlan,
  EnrichedWaypoint,
  LegLabel,
  PlanResolution,
  ProcedureOverlay,
  ProcedurePath,
} from './enrichedPlan';
import { fmsPlanSchema, fmsPlanWaypointSchema } from './fmsPlanSchema';
import { positionSchema, runwayEndSchema } from './routeRequestSchema';

/**
 * The plain waypoint's rules, such as the range of its latitude, come in with the spread.
 */
const waypoint = z.object({
  ...fmsPlanWaypointSchema.shape,
  found: z.boolean(),
  name: z.string().optional(),
  navaidType: z.string().optional(),
  frequency: z.number().optional(),
  magneticVariation: z.number().optional(),
  region: z.string().optional(),
  rnav: z.boolean().optional(),
  stage: z.enum(['CLB', 'CRZ', 'DSC']).optional(),
} satisfies ShapeOf<EnrichedWaypoint>);

/**
 * The cycles may be null but must be present; the counts are not compared with each other.
 */
const resolution = z.object({
  total: z.number(),
  found: z.number(),
  notFound: z.number(),
  ourCycle: z.string().nullable(),
  fmsCycle: z.string().nullable(),
  cycleMatch: z.boolean(),
} satisfies ShapeOf<PlanResolution>);

/**
 * `missed` is either true or absent; an explicit false is refused.
 */
const overlay = z.object({
  fixId: z.string(),
  kind: z.enum(['holding', 'procedureTurn']),
  points: z.array(positionSchema),
  missed: z.literal(true).optional(),
} satisfies ShapeOf<ProcedureOverlay>);

const legLabel = z.object({
  from: positionSchema,
  to: positionSchema,
  distanceNm: z.number().nullable(),
  courseTrue: z.number().nullable(),
  missed: z.literal(true).optional(),
} satisfies ShapeOf<LegLabel>);

/**
 * A path may be an empty list, but it can't be left out.
 */
const procedurePath = z.object({
  via: z.string(),
  kind: z.enum(['sid', 'star', 'approach']),
  path: z.array(positionSchema),
  missedPath: z.array(positionSchema).optional(),
  overlays: z.array(overlay).optional(),
  legLabels: z.array(legLabel).optional(),
} satisfies ShapeOf<ProcedurePath>);

/**
 * `waypoints` has to follow the spread, which brings a plain list of the same name: in the other
 * order that one would win, and zod would strip `found`, `stage` and the rest.
 */
export const enrichedPlanSchema = z.object({
  ...fmsPlanSchema.shape,
  waypoints: z.array(waypoint),
  resolution,
  runwayEnds: z
    .object({ departure: runwayEndSchema.optional(), arrival: runwayEndSchema.optional() })
    .optional(),
  initialClimbNm: z.number().optional(),
  procedurePaths: z.array(procedurePath).optional(),
  alternate: z.object({ ...positionSchema.shape, icao: z.string() }).optional(),
} satisfies ShapeOf<EnrichedFlightPlan>);
