/*
 * Gives the zod schemas for what the plan builder persists. The fields of a draft serve the
 * current plan and also each earlier one, to which a time of saving is added, while the stand
 * filter for exploring belongs to no plan.
 */
import { storedList } from '@app/stores/storedValues';
import { STAND_CODES } from '@common/airports/airport';
import { fmsPlanWaypointSchema } from '@common/plan/fmsPlanSchema';
import { planDecisionFields } from '@common/plan/planDecisionsSchema';
import { routeEndpointSchema } from '@common/plan/routeRequestSchema';
import { AIRCRAFT_CLASSES } from '@common/settings/aircraftClasses';
import { z } from 'zod';

/**
 * Spread in both places below, so a field added here is stored for the current plan and for
 * earlier ones alike. The ends may be null, as a plan can be stored half built.
 */
const planDraft = {
  departure: routeEndpointSchema.nullable(),
  arrival: routeEndpointSchema.nullable(),
  alternate: routeEndpointSchema.nullable(),
  aircraftClass: z.enum(AIRCRAFT_CLASSES).nullable(),
  routeText: z.string(),
  filedFixes: storedList(fmsPlanWaypointSchema),
  cruiseAltitudeFt: z.number().nullable(),
  ...planDecisionFields,
};

/** What the plan builder keeps from one start to the next. */
export const STORED_PLAN_FIELDS = {
  ...planDraft,
  exploreMinStand: z.enum(['any', 'aircraft', ...STAND_CODES]),
  previousPlans: storedList(z.object({ ...planDraft, savedAt: z.number() })),
};
