/*
 * Checks what the planner has decided for a plan when that is read back. The four exported fields
 * are spread into the schema of a larger plan, and each brings its own fallback, so that a damaged
 * one gives way alone and the rest of the plan still loads.
 */
import { z } from 'zod';
import type { ShapeOf } from '../collections/shapeOf';
import { AIRCRAFT_CLASSES } from '../settings/aircraftClasses';
import type {
  PlanAircraft,
  PlanDecisions,
  PlanMemory,
  SearchMemory,
  SuggestedLevel,
} from './planDecisions';

/**
 * An unknown `cls` is dropped by itself, but an unknown `origin` fails the aircraft, which then
 * becomes null as a whole.
 */
const planAircraft = z.object({
  icao: z.string(),
  name: z.string(),
  usableFuelLbs: z.number().nullable(),
  cls: z.enum(AIRCRAFT_CLASSES).optional().catch(undefined),
  origin: z.enum(['plan', 'sim', 'setup']),
  pickedAt: z.number().optional(),
} satisfies ShapeOf<PlanAircraft>);

const suggestedLevel = z.object({
  ft: z.number(),
  usualFt: z.number(),
  aircraftType: z.string().nullable(),
  aircraftClass: z.enum(AIRCRAFT_CLASSES),
  ceilingFt: z.number().nullable(),
} satisfies ShapeOf<SuggestedLevel>);

const search = z.object({
  runways: z.array(z.string().nullable()),
  levelFt: z.number().nullable(),
  levelOf: z.string(),
  joinIds: z.array(z.string()),
  isRepeated: z.boolean(),
} satisfies ShapeOf<SearchMemory>);

/**
 * May be absent but not null: a null here would cost the whole memory, which falls back to an
 * empty record.
 */
const basis = z.string().optional();

const planMemory = z.object({
  departureRunway: basis,
  arrivalRunway: basis,
  sid: basis,
  star: basis,
  approach: basis,
  alternate: basis,
  search: search.nullable().optional(),
} satisfies ShapeOf<PlanMemory>);

/** Plans were kept without these: one of another form is taken for the pilot's own work. */
export const planDecisionFields = {
  planAircraft: planAircraft.nullable().catch(null),
  suggestedLevel: suggestedLevel.nullable().catch(null),
  autoRoutedText: z.string().nullable().catch(null),
  decidedFor: planMemory.catch({}),
} satisfies ShapeOf<PlanDecisions>;
