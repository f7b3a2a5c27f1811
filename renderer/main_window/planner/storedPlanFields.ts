import { STAND_CODES } from '@common/airports/airport';
import { fmsPlanWaypointSchema } from '@common/plan/fmsPlanSchema';
import { AIRCRAFT_CLASSES } from '@common/settings/aircraftClasses';
import { z } from 'zod';
import { storedList } from '../stores/storedValues';

/** What is absent stays absent, and so does what is of another kind. */
const optional = <Schema extends z.ZodType>(schema: Schema) => schema.optional().catch(undefined);

const procedureChoice = z.object({ name: z.string(), transition: z.string().nullable() });

const routeEndpoint = z.object({
  icao: z.string(),
  name: z.string(),
  latitude: z.number(),
  longitude: z.number(),
  runway: optional(z.string()),
  runwayEnd: optional(
    z.object({
      name: z.string(),
      latitude: z.number(),
      longitude: z.number(),
      headingDeg: z.number(),
      lengthNm: z.number(),
      elevationFt: z.number().nullable(),
    }),
  ),
  sid: optional(procedureChoice),
  star: optional(procedureChoice),
  approach: optional(procedureChoice),
});

const planDraft = {
  departure: routeEndpoint.nullable(),
  arrival: routeEndpoint.nullable(),
  alternate: routeEndpoint.nullable(),
  aircraftClass: z.enum(AIRCRAFT_CLASSES).nullable(),
  routeText: z.string(),
  filedFixes: storedList(fmsPlanWaypointSchema),
  cruiseAltitudeFt: z.number().nullable(),
};

/** What the plan builder keeps from one start to the next. */
export const STORED_PLAN_FIELDS = {
  ...planDraft,
  exploreMinStand: z.enum(['any', 'aircraft', ...STAND_CODES]),
  previousPlans: storedList(z.object({ ...planDraft, savedAt: z.number() })),
  planAircraft: z
    .object({
      icao: z.string(),
      name: z.string(),
      usableFuelLbs: z.number().nullable(),
      cls: optional(z.enum(AIRCRAFT_CLASSES)),
      origin: z.enum(['plan', 'sim', 'setup']),
    })
    .nullable(),
};
