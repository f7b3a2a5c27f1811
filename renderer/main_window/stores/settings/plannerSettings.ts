/*
 * Describes the planner's stored preferences, with a fallback for each field, and how older
 * versions of them are brought up to date. One wrong field falls back alone and leaves the others
 * as stored.
 */
import { EXPORT_TARGETS } from '@common/plan/exportTargets';
import { z } from 'zod';
import { settingsSlice, without } from '../settingsSlice';
import { storedRecord } from '../storedValues';

const schema = storedRecord({
  exportFormat: z.enum(EXPORT_TARGETS.map(({ id }) => id)).catch('xplane'),
  askFileName: z.boolean().catch(false),
  airways: z.enum(['cruise', 'high', 'low']).catch('cruise'),
  directLegs: z.boolean().catch(true),
  reserveMinutes: z.number().catch(45),
  contingencyPercent: z.number().catch(5),
  taxiMinutes: z.number().catch(10),
  windsAloft: z.boolean().catch(true),
  suggestProcedures: z.boolean().catch(true),
  suggestAlternate: z.boolean().catch(true),
  windRunwayHint: z.boolean().catch(true),
  autoRouteNewPlan: z.boolean().catch(true),
  maxCruiseAltitudeFt: z.number().nullable().catch(null),
  alternateMaxNm: z.number().catch(150),
  approachPreference: z.enum(['precision', 'rnav']).catch('precision'),
  restrictedAirspace: z.enum(['cross', 'avoid']).catch('cross'),
});

/**
 * Below 52 the defaults lie under the stored fields, which win: a stored `directLegs` of false
 * stays, and a missing `taxiMinutes` becomes 10. The result is not checked against the schema in
 * that step.
 */
export const plannerSettings = settingsSlice({
  schema,
  upgrades: [
    { below: 51, change: (planner) => without(planner, 'defaultAircraftClass') },
    { below: 52, change: (planner) => ({ ...schema.parse({}), ...planner }) },
  ],
  actions: (change) => ({ updatePlannerSettings: change }),
});
