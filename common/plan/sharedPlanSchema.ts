/*
 * Checks the snapshot of the flight plan that windows and remote clients share. It has two halves,
 * the plan on the map and the draft, and both must be there. Most of their fields have no
 * fallback, so that one wrong value refuses the snapshot; the exceptions lie in the schemas that
 * are brought in from elsewhere.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import { AIRCRAFT_CLASSES } from '../settings/aircraftClasses';
import { enrichedPlanSchema } from './enrichedPlanSchema';
import { fmsPlanWaypointSchema } from './fmsPlanSchema';
import { planDecisionFields } from './planDecisionsSchema';
import { routeEndpointSchema } from './routeRequestSchema';
import type {
  LoadedEndpoint,
  LoadedPlan,
  LoadedRoutePoint,
  PlanDraft,
  SharedPlanSnapshot,
} from './sharedPlan';
import { simbriefOfpSchema } from './simbriefOfpSchema';

const loadedEndpoint = z.object({
  icao: z.string(),
  runway: z.string().optional(),
  procedure: z.string().optional(),
  transition: z.string().optional(),
} satisfies ShapeOf<LoadedEndpoint>);

const loadedRoutePoint = z.object({
  id: z.string(),
  type: z.enum(['airport', 'waypoint', 'navaid']),
  via: z.string().optional(),
} satisfies ShapeOf<LoadedRoutePoint>);

/**
 * Null stands for what is not loaded, and has to be written out: a key that is absent fails.
 */
const loadedPlan = z.object({
  departure: loadedEndpoint.nullable(),
  arrival: loadedEndpoint.nullable(),
  route: z.array(loadedRoutePoint),
  cruiseAltitude: z.number().nullable(),
  fmsData: enrichedPlanSchema.nullable(),
  fileName: z.string().nullable(),
  simbriefData: simbriefOfpSchema.nullable(),
  showFlightPlanBar: z.boolean(),
} satisfies ShapeOf<LoadedPlan>);

/**
 * The ends and the decisions forgive older forms, as their own schemas do, but `routeText` and
 * `filedFixes` must be present, even if empty.
 */
const planDraftSchema = z.object({
  departure: routeEndpointSchema.nullable(),
  arrival: routeEndpointSchema.nullable(),
  alternate: routeEndpointSchema.nullable(),
  aircraftClass: z.enum(AIRCRAFT_CLASSES).nullable(),
  routeText: z.string(),
  filedFixes: z.array(fmsPlanWaypointSchema),
  cruiseAltitudeFt: z.number().nullable(),
  ...planDecisionFields,
} satisfies ShapeOf<PlanDraft>);

/**
 * An empty `origin` is refused, since no sender could know its own changes by it.
 */
export const sharedPlanSchema = z.object({
  origin: z.string().min(1),
  revision: z.number(),
  count: z.number().optional(),
  map: loadedPlan,
  draft: planDraftSchema,
} satisfies ShapeOf<SharedPlanSnapshot>);
